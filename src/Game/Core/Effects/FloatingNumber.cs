using System.Numerics;
using Engine;

namespace Game.Core;

/// <summary>
/// A number that jumps out of a fight: it pops up too large, drifts away in a bow and shrinks to nothing. Its object also
/// carries the text that shows it.
/// </summary>
public sealed class FloatingNumber : EffectAbstract
{
    private static readonly Curve Pop = new((0, 0.4f), (0.09f, 1.3f), (0.17f, 0.94f), (0.24f, 1), (0.82f, 1), (1, 0.45f));
    private static readonly Curve Fade = Curve.Straight((0, 1), (0.84f, 1), (1, 0));

    private float age;
    private Vector2 speed;

    public float Seconds { get; init; } = 0.75f;

    /// <summary>How far it strays sideways in a second.</summary>
    public Vector2 Drift { get; set; } = new(-0.4f, 0.4f);

    public float Rise { get; init; } = 3.5f;

    public float Fall { get; init; } = 6.5f;

    /// <summary>What the number stands in: "+{0}", "{0}!".</summary>
    public string Format { get; init; } = "{0}";

    /// <summary>The key of a word that stands in place of the number.</summary>
    public string? Key { get; init; }

    private TextGraphic Text => field ??= Get<TextGraphic>();

    public override bool IsUsing() => age < Seconds;

    public override EffectAbstract Active(Vector2 position)
    {
        Object.Teleport(position);
        Object.SetActive(true);
        return this;
    }

    public override EffectAbstract Active(Vector2 position, int amount, bool isCritical = false) =>
        Active(position, Key == null ? string.Format(Formats.Culture, Format, amount) : LocalizeText.GetLocalize(Key));

    public override EffectAbstract Active(Vector2 position, string text)
    {
        Text.Set(text);
        return Active(position);
    }

    /// <param name="direction">1 drifts to the right, -1 to the left.</param>
    public override EffectAbstract Active(Vector2 position, string text, int direction)
    {
        Drift = new Vector2(1, 1.5f) * direction;
        return Active(position, text);
    }

    public override EffectAbstract SetColor(Color colour)
    {
        Text.Tint = colour;
        return this;
    }

    protected override void OnEnabled()
    {
        age = 0;
        speed = new Vector2(Drift.X + (Drift.Y - Drift.X) * Dice.Value, Rise);
        Object.LocalScale = new Vector2(Pop.At(0));
        Text.Tint = Text.Tint.WithAlpha(1);
    }

    protected override void OnUpdate(float delta)
    {
        age += delta;
        speed.Y -= Fall * delta;
        Position += speed * delta;
        Object.LocalScale = new Vector2(Pop.At(age / Seconds));
        Text.Tint = Text.Tint.WithAlpha(Fade.At(age / Seconds));
    }
}
