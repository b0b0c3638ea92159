using System.Numerics;

namespace Game.Battle;

/// <summary>
/// The hero's health as a number and as green segments; a higher maximum has more segments. Under a curse the bar keeps
/// its scale: the health that will come back is violet, and the part above the lowered maximum is barred.
/// </summary>
public sealed class PlayerHealthBar : HealthBarBase
{
    private const int Minimum = 5;
    private const float Gap = 0.03f;
    private const float Rim = 0.035f;

    /// <summary>The maximum health values from which the bar has one more segment.</summary>
    private static readonly int[] Markers = [1000, 5000, 10000];

    private readonly Sprite trough = Sprites.Get("ui-kit-4/life.trough");
    private readonly Sprite full = Sprites.Get("ui-kit-4/life.segment");
    private readonly Sprite empty = Sprites.Get("ui-kit-4/life.segment.off");
    private readonly Sprite withheld = Sprites.Get("curse-bar/withheld");
    private readonly Sprite barred = Sprites.Get("curse-bar/barred");
    private readonly Sprite curseSign = Sprites.Get("curse-bar/rune");
    private readonly TextLayout healthText = new(TextStyle.Number);

    public int TotalBar
    {
        get
        {
            int segments = Minimum;

            foreach (int marker in Markers)
                segments += FullHealth >= marker ? 1 : 0;

            return segments;
        }
    }

    protected override Vector2 Size => new(Math.Clamp((float)TotalBar / Minimum, 1.4f, 1.9f), 0.2f);

    private CursedHealth? Curse => Actor.Find<CursedHealth>() is { IsCapped: true } curse ? curse : null;

    private float FullHealth => Curse?.FullHealth ?? Actor.HealthHandler?.GetMaxHP() ?? 0;

    protected override void Draw(Batch batch, Bounds area)
    {
        batch.NineSlice(trough, Matrix3x2.Identity, area, Color.White);
        Bounds inner = area.GrownBy(-Rim);
        int segments = TotalBar;
        float share = Curse == null ? Share : Actor.GetHealthPoint() / FullHealth;
        float width = (inner.Size.X - Gap * (segments - 1)) / segments;

        for (int i = 0; i < segments; i++)
        {
            float amount = Math.Clamp(share * segments - i, 0, 1);
            Vector2 corner = inner.Min + new Vector2(i * (width + Gap), 0);
            Bounds segment = new(corner, corner + new Vector2(width, inner.Size.Y));

            if (amount < 1)
                batch.NineSlice(empty, Matrix3x2.Identity, segment, Color.White);

            if (amount > 0)
                batch.Filled(full, Matrix3x2.Identity, segment, amount, FillWay.Right, Color.White);
        }

        if (Curse is { } curse)
            DrawCurse(batch, inner, curse);

        Phrase health = $"{(int)Actor.GetHealthPoint()}";
        healthText.Set(health);
        batch.Text(healthText, Matrix3x2.CreateTranslation(area.Centre + new Vector2(0, 0.22f)));
    }

    private void DrawCurse(Batch batch, Bounds inner, CursedHealth curse)
    {
        float health = Actor.GetHealthPoint();
        float comingBack = health + curse.Withheld;

        Cover(barred, MathF.Max(Actor.HealthHandler!.GetMaxHP(), comingBack), curse.FullHealth);
        Cover(withheld, health, comingBack);
        batch.Sprite(curseSign, Matrix3x2.CreateScale(0.8f) * Matrix3x2.CreateTranslation(inner.Max.X + 0.2f, inner.Centre.Y));

        void Cover(Sprite picture, float from, float to)
        {
            (float left, float right) = (XOf(from), XOf(to));
            if (right > left)
                batch.Image(picture, Matrix3x2.Identity, new Bounds(inner.Min with { X = left }, inner.Max with { X = right }), Color.White);
        }

        float XOf(float points) => float.Lerp(inner.Min.X, inner.Max.X, MathF.Min(points / curse.FullHealth, 1));
    }
}
