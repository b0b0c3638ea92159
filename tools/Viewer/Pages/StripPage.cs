/*
 * Shows each movement of a figure as ten still moments side by side, or a single movement in two
 * larger rows. The page divides the visible area into cells and finds one scale at which the
 * figure's box fits into them. For each cell it creates a separate figure, which is advanced in
 * small steps to its moment.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Visuals;

namespace Viewer;

/// <summary>The movements of a figure as rows of moments, to see at a glance whether they hold together.</summary>
internal sealed class StripPage : Page
{
    private const int Moments = 10;
    private const float Width = 20;
    private const float Height = 11.25f;

    public override string Address => "Strip/Mossback";
    public override string Shows => "all movements of a figure in moments, or one: Strip/Mossback/move";

    public override void Build(SceneObject root, string address)
    {
        // Splits only once, so a slash within the name of a movement survives.
        string[] parts = RestOf(address).Split('/', 2);
        Skeleton skeleton = Figures.SkeletonOf(parts[0]);
        string[] clips = parts.Length > 1 ? [parts[1]] : [.. skeleton.Clips];
        // The 60 pixels are a margin around the box, shared by its two sides.
        Vector2 size = (skeleton.Box.Size + new Vector2(60)) / 100;
        // A single movement has room for two rows, twice as large.
        int columns = clips.Length == 1 ? Moments / 2 : Moments;
        // A single movement gets cells of 4 by 5.625 units. Eight movements get cells 2 units wide
        // and about 1.4 high.
        Vector2 cell = new(Width / columns, Height * columns / (clips.Length * Moments));
        float scale = MathF.Min(cell.X / size.X, cell.Y / size.Y);

        AddGround(root);

        for (int clip = 0; clip < clips.Length; clip++)
        {
            AddName(root, clips[clip], new Vector2(-Width / 2 + 0.1f, Height / 2 - clip * cell.Y - 0.15f));

            for (int i = 0; i < Moments; i++)
            {
                // With several movements the division gives 0 and each keeps its own row; a single
                // one puts moments 5 to 9 into the second.
                int row = clip + i / columns;
                // Puts the bottom of the box 20 scaled pixels above the cell's lower edge,
                // wherever the figure's origin lies.
                float ground = Height / 2 - (row + 1) * cell.Y - (skeleton.Box.Min.Y - 20) / 100 * scale;
                float x = (i % columns + 0.5f) * cell.X - Width / 2 - skeleton.Box.Centre.X / 100 * scale;
                root.Add(new SceneObject(clips[clip])
                {
                    LocalPosition = new Vector2(x, ground),
                    LocalScale = new Vector2(scale),
                    Components = [At(parts[0], clips[clip], (float)i / Moments)],
                });
            }
        }
    }

    /// <summary>A figure that stands still in the middle of a movement, and has come there as in the game.</summary>
    private static Figure At(string name, string clip, float share)
    {
        const float step = 1 / 60f;
        Figure figure = Figures.Create(name);
        figure.IsManual = true;
        float end = figure.Play(0, clip).Duration * share;

        // Goes there in steps of a sixtieth of a second instead of one jump, so that whatever
        // depends on earlier frames has built up. A movement of one second at share 0.3 takes
        // about 18 steps; share 0 takes none.
        for (float time = 0; time < end; time += step)
        {
            figure.Advance(step);
            // Only the call matters here, made after each step; the place it returns is not used.
            figure.PlaceOf(Skeleton.ROOT, Matrix3x2.Identity, 1);
        }

        return figure;
    }

    private static void AddName(SceneObject root, string text, Vector2 place)
    {
        TextGraphic name = new() { Style = TextStyle.Number with { Size = 18 }, DrawLayer = DrawLayers.Numbers };
        name.Layout.Align = new Vector2(0, 0.5f);
        name.Set(text);
        root.Add(new SceneObject("Name") { LocalPosition = place, Components = [name] });
    }
}
