/*
 * Sets up one idle enemy for each status in a grid and starts the matching effect on it.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Visuals;

namespace Viewer;

/// <summary>A row of enemies, each under another status.</summary>
internal sealed class StatusPage : Page
{
    /// <summary>
    /// Each name is also the end of an effect's name, so it must match an existing "VFX_Status_"
    /// effect.
    /// </summary>
    private static readonly string[] Kinds =
        ["Flame", "Poison", "Freeze", "Shock", "Bleeding", "Seduce", "Stun", "FreezeControl", "Immune", "KnockBack"];

    public override string Address => "Status";
    public override string Shows => "what is seen on somebody while a status lasts";

    public override void Build(SceneObject root, string address)
    {
        root.Add(Backdrop.Create(1));

        for (int i = 0; i < Kinds.Length; i++)
        {
            Figure figure = Figures.Create("Mossback");
            figure.DrawLayer = DrawLayers.Enemies;
            figure.Play(0, "idle", loops: true);
            // Five to a row: number 7 has column 2 and row 1 and so stands at (0, -3).
            root.Add(new SceneObject(Kinds[i]) { LocalPosition = new Vector2(i % 5 * 3.6f - 7.2f, i / 5 * -4 + 1), Components = [figure] });
            GameObjectSpawner.Get<EffectAbstract>($"VFX_Status_{Kinds[i]}").Active(figure);
        }
    }
}
