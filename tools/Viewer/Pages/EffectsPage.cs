/*
 * Lays out the effect templates in a grid and replays each without end. Build picks and sorts the
 * addresses, works out the cells and adds one Sample per effect. A Sample shows the name, waits
 * its own delay and then loops: take a copy, start it, wait, stop it. Since the loops have equal
 * periods, the delays keep the starts spread out.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Visuals;

namespace Viewer;

/// <summary>All effects of the battle in rows, over and over.</summary>
internal sealed class EffectsPage : Page
{
    private const int Columns = 8;
    private const float Rest = 1.2f;

    public override string Address => "Effects";
    public override string Shows => "all effects at once";

    public override void Build(SceneObject root, string address)
    {
        string[] names = [.. Host.Current.Templates.Addresses.Where(name => name.StartsWith("VFX_") && !name.StartsWith("VFX_Status_")).Order()];
        // Rounds up, so a last row that isn't full still gets its height: 20 names give 27 / 8 = 3
        // rows, each 3.75 high. Without names the height is infinite, but then no sample uses it.
        int rows = (names.Length + Columns - 1) / Columns;
        Vector2 cell = new(20f / Columns, 11.25f / rows);
        AddGround(root);

        // The minus binds before the division, which cuts towards zero, so rows count 0, -1, -2
        // downwards. Of 20 names, number 9 stands in column 1, row -1, at (-6.25, 0), and starts
        // after 1.2 * 9 / 20 = 0.54.
        for (int i = 0; i < names.Length; i++)
            root.Add(new Sample(names[i], Rest * i / names.Length, new Vector2(i % Columns + 0.5f, -i / Columns - 0.5f) * cell + new Vector2(-10, 5.625f)));
    }

    private sealed class Sample : SceneObject
    {
        private readonly string effect;
        private readonly float delay;

        /// <param name="effect">Its address.</param>
        /// <param name="delay">All at the same moment would be more particles than the screen may show.</param>
        /// <param name="place">In the world.</param>
        public Sample(string effect, float delay, Vector2 place)
        {
            (this.effect, this.delay) = (effect, delay);
            LocalPosition = place;
            TextGraphic name = new() { Style = TextStyle.Number with { Size = 15 }, DrawLayer = DrawLayers.Numbers };
            name.Set(effect[4..]);
            Add(new SceneObject("Name") { LocalPosition = new Vector2(0, -0.75f), Components = [name] });
        }

        protected override void OnCreated() => Run(Repeat());

        private async Task Repeat()
        {
            await Wait(delay);

            while (true)
            {
                // A copy is taken anew for each round, as the one before has been stopped.
                EffectAbstract playing = GameObjectSpawner.Get<EffectAbstract>(effect);

                if (playing is HealEffect)
                    playing.Active(Position, "+25");
                else
                    playing.Active(Position, 0.6f);

                await Wait(Rest);
                playing.Stop();
            }
        }
    }
}
