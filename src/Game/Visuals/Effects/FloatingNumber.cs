using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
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

    private static Crowd Others => Host.Current.GetOrAdd<Crowd>();

    public override bool IsUsing() => age < Seconds;

    public override EffectAbstract Active(Vector2 position)
    {
        Object.Teleport(position with { Y = MathF.Min(position.Y, Ceiling - RoomToRise) });
        Object.SetActive(true);
        if (IsEnabled)
            Others.Places[index] = Position;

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
        float push = Overlap(WaysPerSecond * delta);
        Vector2 next = Position + speed * delta + new Vector2(0, push);
        Position = next with { Y = MathF.Min(next.Y, Ceiling) };

        // Without room above, an older number leaves its place to the newer one.
        if (push > 0 && next.Y > Ceiling)
            age = MathF.Max(age, FadeFrom * Seconds);
        Others.Places[index] = Position;
        Object.LocalScale = new Vector2(Pop.At(age / Seconds));
        Text.Tint = Text.Tint.WithAlpha(Fade.At(age / Seconds));
    }

    private string TextOf(int amount) => Key == null ? string.Format(Formats.Shown, Format, amount) : LocalizeText.GetLocalize(Key);

    /// <summary>How far the number must rise to keep newer ones readable, up to a limit.</summary>
    private float Overlap(float limit)
    {
        ReadOnlySpan<Vector2> places = CollectionsMarshal.AsSpan(Others.Places);
        Vector2 place = places[index];
        ReadOnlySpan<Vector2> newer = places[(index + 1)..];
        float most = 0;

        // Each number compares itself with all newer ones. With every card that took a tenth of the fight, so four are
        // compared at a time.
        Vector256<float> here = Vector256.Create(Vector128.Create(place.X, place.Y, place.X, place.Y));
        Vector256<float> room = Vector256.Create(Vector128.Create(Room.X, Room.Y, Room.X, Room.Y));
        for (; newer.Length >= 4 && most < limit; newer = newer[4..])
        {
            Vector256<float> offsets = Vector256.Abs(here - Vector256.Create(MemoryMarshal.Cast<Vector2, float>(newer)));
            uint near = Vector256.LessThan(offsets, room).ExtractMostSignificantBits();
            if ((near & near >> 1 & 0b01010101) != 0)
                most = MathF.Max(most, OverlapWith(newer[..4], place));
        }

        return MathF.Min(MathF.Max(most, OverlapWith(newer, place)), limit);
    }

    private static float OverlapWith(ReadOnlySpan<Vector2> newer, Vector2 place)
    {
        float most = 0;
        foreach (Vector2 other in newer)
        {
            Vector2 offset = place - other;
            if (MathF.Abs(offset.X) < Room.X && MathF.Abs(offset.Y) < Room.Y)
                most = MathF.Max(most, Room.Y - offset.Y);
        }

        return most;
    }

    /// <summary>All visible numbers, the oldest first. Their positions lie together, as each asks for all of them in every frame.</summary>
    private sealed class Crowd
    {
        private readonly List<FloatingNumber> numbers = [];

        public List<Vector2> Places { get; } = [];

        public void Add(FloatingNumber number)
        {
            number.index = numbers.Count;
            numbers.Add(number);
            Places.Add(number.Position);
        }

        public void Remove(FloatingNumber number)
        {
            numbers.RemoveAt(number.index);
            Places.RemoveAt(number.index);
            for (int i = number.index; i < numbers.Count; i++)
                numbers[i].index = i;
        }
    }
}
