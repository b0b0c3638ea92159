/*
 * Lays out one sprite, or the parts of a drawing, in rows from the top left, each with its name
 * below. A hundred pixels make one unit. The running place is the top left corner of the next
 * sprite and moves right until a sprite would cross the edge, which starts a new row.
 */
using System.Numerics;
using Engine;

namespace Viewer;

/// <summary>One sprite, or all parts of a drawing beside each other at their real size.</summary>
internal sealed class SpritePage : Page
{
    private const float Gap = 0.2f;

    public override string Address => "Sprite/hero";
    public override string Shows => "a sprite, or all parts of a drawing with their names";

    public override void Build(SceneObject root, string address)
    {
        string name = RestOf(address);
        IReadOnlyList<Sprite> parts = Sprites.Has(name) ? [Sprites.Get(name)] : Sprites.PartsOf(name);
        Vector2 place = new(-9.5f, 5.3f);
        float rowHeight = 0;

        AddGround(root, Color.Hex("2A3348"));

        // A name with neither a sprite nor parts is still asked for as a sprite, so the page shows
        // what the lookup returns for it.
        foreach (Sprite part in parts.Count > 0 ? parts : [Sprites.Get(name)])
        {
            Vector2 size = part.Size / 100;

            if (place.X + size.X > 9.8f)
                place = new Vector2(-9.5f, place.Y - rowHeight - Gap * 2);

            // The sprite stands by its pivot; here its top left corner counts.
            Vector2 corner = (part.Offset - part.Pivot) / 100;
            root.Add(new SceneObject
            {
                LocalPosition = place + new Vector2(-corner.X, corner.Y),
                Components = [new SpriteGraphic { Sprite = part }],
            });

            TextGraphic label = new() { Style = TextStyle.Small with { Size = 14 }, DrawLayer = 1 };
            // Cuts off the name up to its first slash; without one, IndexOf gives -1 and the whole
            // name remains.
            label.Set(part.Name[(part.Name.IndexOf('/') + 1)..]);
            root.Add(new SceneObject { LocalPosition = place + new Vector2(size.X / 2, -size.Y - 0.1f), Components = [label] });

            place.X += size.X + Gap;
            rowHeight = Math.Max(rowHeight, size.Y);
        }
    }
}
