using System.Numerics;

namespace Game.Meta;

/// <summary>The camp's fire, and the ground from it to both edges of the screen.</summary>
public sealed class UICampfire : Widget
{
    private const float Reach = 4000;

    private static readonly Color Moss = Color.Hex("2F7A62");
    private static readonly Color MossEdge = Color.Hex("62B360");
    private static readonly Color Night = Color.Hex("14102A");
    private static readonly Color Firelight = Color.Hex("FF8A1F");

    private readonly Sprite logs = Sprites.Get("camp/logs");
    private readonly Sprite flame = Sprites.Get("camp/flame");

    protected override void Draw(Batch batch)
    {
        batch.Rectangle(Matrix3x2.Identity, Band(-Reach, 66), Night);
        batch.Gradient(Matrix3x2.Identity, Band(-200, 60), Moss, Night);
        batch.Rectangle(Matrix3x2.Identity, Band(46, 60), MossEdge);

        float flicker = MathF.Sin((float)RealTime.Now * 9) + 0.6f * MathF.Sin((float)RealTime.Now * 14.3f);
        batch.Light(new Vector2(0, 50), 700 + 16 * flicker, Firelight.WithAlpha(0.4f));
        batch.Centered(flame, new Vector2(0, 76 + 3 * flicker), scale: 1 + 0.05f * flicker, degrees: 3 * flicker);
        batch.Centered(logs, Vector2.Zero);
    }

    private static Bounds Band(float bottom, float top) => new(new Vector2(-Reach, bottom), new Vector2(Reach, top));
}
