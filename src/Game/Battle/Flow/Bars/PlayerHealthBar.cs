using System.Numerics;

namespace Game.Battle;

/// <summary>The hero's health as a number and as green segments; a higher maximum has more segments.</summary>
public sealed class PlayerHealthBar : HealthBarBase
{
    private const int MinSegments = 5;
    private const float Gap = 0.03f;
    private const float Rim = 0.035f;

    /// <summary>Each maximum from which there is one more segment.</summary>
    private static readonly int[] Markers = [1000, 5000, 10000];

    private readonly Sprite trough = Sprites.Get("ui-kit-4/life.trough");
    private readonly Sprite full = Sprites.Get("ui-kit-4/life.segment");
    private readonly Sprite empty = Sprites.Get("ui-kit-4/life.segment.off");
    private readonly TextLayout healthText = new(TextStyle.Number);

    public int Segments
    {
        get
        {
            int segments = MinSegments;

            foreach (int marker in Markers)
                segments += Actor.HealthHandler?.GetMaxHP() >= marker ? 1 : 0;

            return segments;
        }
    }

    protected override Vector2 Size => new(Math.Clamp((float)Segments / MinSegments, 1.4f, 1.9f), 0.2f);

    protected override void Draw(Batch batch, Bounds area)
    {
        batch.NineSlice(trough, Matrix3x2.Identity, area, Color.White);
        Bounds inner = area.GrownBy(-Rim);
        int segments = Segments;
        float width = (inner.Size.X - Gap * (segments - 1)) / segments;

        for (int i = 0; i < segments; i++)
        {
            float amount = Math.Clamp(Share * segments - i, 0, 1);
            Vector2 corner = inner.Min + new Vector2(i * (width + Gap), 0);
            Bounds segment = new(corner, corner + new Vector2(width, inner.Size.Y));

            if (amount < 1)
                batch.NineSlice(empty, Matrix3x2.Identity, segment, Color.White);

            if (amount > 0)
                batch.Filled(full, Matrix3x2.Identity, segment, amount, FillWay.Right, Color.White);
        }

        Phrase health = $"{(int)Actor.GetHealthPoint()}";
        healthText.Set(health);
        batch.Text(healthText, Matrix3x2.CreateTranslation(area.Centre + new Vector2(0, 0.22f)));
    }
}
