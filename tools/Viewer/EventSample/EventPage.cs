/*
 * Sets up a text, three enemies to click and a referee, none of which holds a reference to
 * another. A click makes the enemy fire its kill event; SampleEventGM counts these and fires the
 * end, and the text shows each event it hears.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Visuals;

namespace Viewer;

/// <summary>A tiny round in which everybody knows the others only by their events.</summary>
internal sealed class EventPage : Page
{
    private static readonly string[] Enemies = ["Mossback", "Ferntail", "Cloverhead"];

    public override string Address => "Events";
    public override string Shows => "events that are objects: click the enemies";

    public override void Build(SceneObject root, string address)
    {
        AddGround(root);
        root.Add(new SceneObject("Text")
        {
            LocalPosition = new Vector2(0, 3),
            Components = [new TextGraphic { Style = TextStyle.Number, DrawLayer = DrawLayers.Numbers }, new SampleGameUIEvent()],
        });

        // Puts the three enemies at x = -5, 0 and 5.
        for (int i = 0; i < Enemies.Length; i++)
            root.Add(Enemy(Enemies[i], new Vector2(i * 5 - 5, -2)));

        // Has to be the number of enemies added above, since the round ends at exactly that many
        // kills.
        root.Add(new SampleEventGM(Enemies.Length));
    }

    private static SceneObject Enemy(string name, Vector2 place) => new(name)
    {
        LocalPosition = place,
        Components =
        [
            Figures.Create(name),
            new BoxCollider(2, 2) { Offset = new Vector2(0, 1), IsTrigger = true },
            new ObjectClickListener(),
            new EnemySampleEvent(),
        ],
    };
}
