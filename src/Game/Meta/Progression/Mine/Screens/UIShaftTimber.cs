/*
 * Draws the frame and props around the mine's grid, with the origin in the middle of the grid. The
 * grid's size in cells fixes where the posts and beams stand. Depth only slides the texture of the
 * posts, so the frame itself stays in place while the shaft appears to move.
 */
using System.Numerics;
using Game.Core;

namespace Game.Meta;

/// <summary>The props on both sides of the shaft, which move with its depth, and the hero's ledge with the lamp.</summary>
public sealed class UIShaftTimber(Func<float> depth) : Widget
{
    /// <summary>Where the hero's feet are, measured from the middle of the shaft.</summary>
    public static readonly Vector2 Ledge = new(-630, -250);

    private const float Cell = ConstantValue.QuagmireCellSize;
    private const float BeyondScreen = 1200;

    private static readonly Color Lamplight = Color.Hex("FFB627");

    private readonly Sprite post = Sprites.Get("Quagmire/post");
    private readonly Sprite beam = Sprites.Get("Quagmire/beam");
    private readonly Sprite ledge = Sprites.Get("Quagmire/ledge");
    private readonly Sprite lamp = Sprites.Get("Quagmire/lamp");

    protected override void Draw(Batch batch)
    {
        Vector2 half = new Vector2(ConstantValue.QuagmireWidth, ConstantValue.QuagmireHeight) * Cell / 2;
        Vector2 hook = Ledge + new Vector2(60, 440);
        // Runs between -1 and 1 and drives both the light and the lamp, so they swing together.
        float sway = MathF.Sin(RealTime.Now.Within(Periods.Waves) * 1.4f);
        // The lamp turns by up to 0.06 radians, which moves a point 140 below the hook by about
        // 8.4, so a shift of 8 keeps the glow on the lamp.
        batch.Light(hook + new Vector2(8 * sway, -140), 760, Lamplight.WithAlpha(0.3f));
        batch.Centered(ledge, Ledge + new Vector2(20, -58));
        batch.NineSlice(beam, Matrix3x2.Identity, Bounds.Around(hook + new Vector2(50, 0), new Vector2(200, 44)), Color.White);
        using (batch.Inside(Matrix3x2.CreateRotation(0.06f * sway, hook)))
            batch.Centered(lamp, hook - new Vector2(0, lamp.BoxSize.Y / 2));

        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The inner edge of each post lies at half.X - 8, so it overlaps the grid by 8 and
            // leaves no gap.
            float x = side * (half.X + post.BoxSize.X / 2 - 8);
            Bounds area = new(new Vector2(x - post.BoxSize.X / 2, -BeyondScreen), new Vector2(x + post.BoxSize.X / 2, half.Y + 20));
            // The remainder keeps the offset within one post height; the tiles repeat at that
            // height, so the wrap doesn't show.
            batch.Tiled(post, area, new Vector2(area.Left, depth() * Cell % post.BoxSize.Y));
        }

        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            batch.NineSlice(beam, Matrix3x2.Identity, Bounds.Around(new Vector2(0, side * (half.Y + 20)), new Vector2(2 * half.X + 200, 44)), Color.White);
    }
}
