/*
 * Paints the ground, its darkening and the fire in a single Draw, back to front, with positions
 * measured from the middle of the fire. Nothing is kept between frames: the flicker comes from the
 * clock alone, and one value drives the light and the flame, so they move together.
 */
using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>The camp's fire in the night, and the ground that it burns on, down to the lower edge of the screen.</summary>
public sealed class UICampfire : Widget
{
    /// <summary>The height of the ground, measured from the middle of the fire.</summary>
    public const float Ground = -36;

    private const float Tile = 100;

    private static readonly Color Night = Color.Hex("14102A");
    private static readonly Color Mist = Color.Hex("4FC4C0");
    private static readonly Color Firelight = Color.Hex("FF8A1F");

    private readonly Sprite logs = Sprites.Get("camp/logs");
    private readonly Sprite flame = Sprites.Get("camp/flame");
    private readonly Sprite turf = Sprites.Get("world1-tiles/top");
    private readonly Sprite rock = Sprites.Get("world1-tiles/fill");

    protected override void Draw(Batch batch)
    {
        Vector2 screen = Screens.Current.Size;
        // A whole screen to each side and downwards, not half, so that the ground still reaches
        // the edges when the fire stands off the middle.
        Bounds ground = new(new Vector2(-screen.X, -screen.Y), new Vector2(screen.X, Ground));
        batch.Light(new Vector2(0, 220), 1900, Mist.WithAlpha(0.14f));

        batch.Tiled(rock, ground with { Max = new Vector2(ground.Right, Ground - Tile) }, new Vector2(0, Ground));
        batch.Tiled(turf, new Bounds(new Vector2(ground.Left, Ground - Tile), new Vector2(ground.Right, Ground)), new Vector2(0, Ground - Tile));
        // Covers three tiles, from -336 up to -36. The flat tint below starts where this ends and
        // shares its 0.7, so no step shows.
        batch.Gradient(Matrix3x2.Identity, new Bounds(new Vector2(ground.Left, Ground - 3 * Tile), ground.Max), Night.WithAlpha(0.1f), Night.WithAlpha(0.7f));
        batch.Rectangle(Matrix3x2.Identity, new Bounds(ground.Min, new Vector2(ground.Right, Ground - 3 * Tile)), Night.WithAlpha(0.7f));

        float time = RealTime.Now.Within(Periods.Waves);
        // Two sines of different speed give an uneven beat between -1.6 and 1.6, which tilts the
        // flame by up to 4.8 degrees.
        float flicker = MathF.Sin(time * 9) + 0.6f * MathF.Sin(time * 14.3f);
        batch.Light(new Vector2(0, 30), 900 + 16 * flicker, Firelight.WithAlpha(0.45f));
        batch.Centered(flame, new Vector2(0, 76 + 3 * flicker), scale: 1 + 0.05f * flicker, degrees: 3 * flicker);
        batch.Centered(logs, Vector2.Zero);
    }
}
