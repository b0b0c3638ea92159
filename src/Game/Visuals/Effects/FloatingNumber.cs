using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Visuals;

/// <summary>
/// A number that pops up in a battle, drifts away on a curve and shrinks. Older numbers move up to make space. Its
/// object also has the text component.
/// </summary>
public sealed class FloatingNumber : EffectAbstract
{
    private static readonly Curve Pop = new((0, 0.4f), (0.09f, 1.3f), (0.17f, 0.94f), (0.24f, 1), (0.82f, 1), (1, 0.45f));
    private static readonly Curve Fade = Curve.Straight((0, 1), (FadeFrom, 1), (1, 0));

    /// <summary>Numbers that are closer than this would overlap.</summary>
    private static readonly Vector2 Room = new(1.1f, 0.55f);

    private const float FadeFrom = 0.84f;

    private const float WaysPerSecond = 7;

    /// <summary>The room for the battle's display at the upper edge of the view, into which no number rises.</summary>
    private const float RoomAbove = 2.1f;

    /// <summary>How far below that room a number starts at least.</summary>
    private const float RoomToRise = 0.6f;

    /// <summary>The point of the animation to which a number returns when it is increased: just after its maximum size.</summary>
    private const float Counted = 0.13f;

    private float age;
    private Vector2 speed;
    private int index;

    public float Seconds { get; init; } = 0.75f;

    /// <summary>The horizontal distance per second.</summary>
    public Vector2 Drift { get; set; } = new(-0.4f, 0.4f);

    public float Rise { get; init; } = 3.5f;

    public float Fall { get; init; } = 6.5f;

    /// <summary>The format of the text, such as "+{0}" or "{0}!".</summary>
    public string Format { get; init; } = "{0}";

    /// <summary>The key of a localised word that replaces the number.</summary>
    public string? Key { get; init; }

    private TextGraphic Text => field ??= Get<TextGraphic>();

    private static float Ceiling => Camera.Main.DrawnArea.Top - RoomAbove;

    private Crowd Others => field ??= Host.Current.GetOrAdd<Crowd>();

    public override bool IsUsing() => age < Seconds;

    public override EffectAbstract Active(Vector2 position)
    {
        Object.Teleport(position with { Y = MathF.Min(position.Y, Ceiling - RoomToRise) });
        Object.SetActive(true);
        if (IsEnabled)
            Others.Place(this);

        return this;
    }

    public override EffectAbstract Active(Vector2 position, int amount, bool isCritical = false) =>
        Active(position, TextOf(amount));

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

    /// <summary>Adds an amount instead of showing another number. This restarts most of the animation.</summary>
    public void Count(int amount)
    {
        Text.Set(TextOf(amount));
        age = Counted * Seconds;
        speed = new Vector2(speed.X / 2, Fall * 0.06f);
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
        Others.Add(this);
    }

    protected override void OnDisabled()
    {
        Others.Remove(this);
        base.OnDisabled();
    }

    protected override void OnUpdate(float delta)
    {
        age += delta;
        speed.Y -= Fall * delta;
        float push = MathF.Min(Others.OverlapOf(this), WaysPerSecond * delta);
        Vector2 next = Position + speed * delta + new Vector2(0, push);
        float ceiling = Ceiling;
        Position = next with { Y = MathF.Min(next.Y, ceiling) };

        // Without room above, an older number leaves its place to the newer one.
        if (push > 0 && next.Y > ceiling)
            age = MathF.Max(age, FadeFrom * Seconds);
        Others.Place(this);
        Object.LocalScale = new Vector2(Pop.At(age / Seconds));
        Text.Tint = Text.Tint.WithAlpha(Fade.At(age / Seconds));
    }

    private string TextOf(int amount) => Key == null ? string.Format(Formats.Shown, Format, amount) : LocalizeText.GetLocalize(Key);

    /// <summary>
    /// The positions of all visible numbers, the oldest first. With every card there are hundreds, and each number compares itself
    /// with all newer ones in every frame, so several are compared at a time.
    /// </summary>
    private sealed class Crowd
    {
        private readonly List<FloatingNumber> numbers = [];

        // The vectors reach beyond the last number, where infinity is near to none.
        private float[] x = [];
        private float[] y = [];

        public void Add(FloatingNumber number)
        {
            number.index = numbers.Count;
            numbers.Add(number);
            if (numbers.Count + Vector<float>.Count > x.Length)
                (x, y) = (Grown(x), Grown(y));

            Place(number);
        }

        public void Remove(FloatingNumber number)
        {
            numbers.RemoveAt(number.index);
            for (int i = number.index; i < numbers.Count; i++)
            {
                numbers[i].index = i;
                (x[i], y[i]) = (x[i + 1], y[i + 1]);
            }

            x[numbers.Count] = float.PositiveInfinity;
        }

        public void Place(FloatingNumber number) => (x[number.index], y[number.index]) = (number.Position.X, number.Position.Y);

        /// <summary>How far a number must rise to keep newer ones readable.</summary>
        public float OverlapOf(FloatingNumber number)
        {
            Vector<float> most = Vector<float>.Zero;
            for (int i = number.index + 1; i < numbers.Count; i += Vector<float>.Count)
            {
                Vector<float> aside = Vector.Create(x[number.index]) - Vector.Create(x.AsSpan(i));
                Vector<float> above = Vector.Create(y[number.index]) - Vector.Create(y.AsSpan(i));
                Vector<int> isNear = Vector.LessThan(Vector.Abs(aside), Vector.Create(Room.X)) & Vector.LessThan(Vector.Abs(above), Vector.Create(Room.Y));
                most = Vector.Max(most, Vector.ConditionalSelect(isNear, Vector.Create(Room.Y) - above, Vector<float>.Zero));
            }

            float highest = 0;
            for (int i = 0; i < Vector<float>.Count; i++)
                highest = MathF.Max(highest, most[i]);
            return highest;
        }

        private static float[] Grown(float[] places)
        {
            float[] grown = new float[Math.Max(places.Length * 2, 64)];
            Array.Fill(grown, float.PositiveInfinity);
            places.CopyTo(grown, 0);
            return grown;
        }
    }
}
