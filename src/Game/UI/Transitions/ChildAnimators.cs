using System.Numerics;

namespace Game.UI;

/// <summary>Lets widgets pop up one after another.</summary>
public sealed class UIAnimationScaleChild : Component
{
    private readonly Dictionary<Widget, WidgetEffect> effects = [];

    public float DelayStart { get; init; }

    public required IReadOnlyList<Widget> Children { get; init; }

    protected override void OnEnabled() => Run(Pop());

    protected override void OnDisabled()
    {
        foreach (WidgetEffect effect in effects.Values)
            effect.Reset();
    }

    private async Task Pop()
    {
        foreach (Widget child in Children)
        {
            if (!effects.TryGetValue(child, out WidgetEffect? known))
                effects[child] = known = child.AddEffect();
            known.Scale = Vector2.Zero;
        }

        await Wait(DelayStart);
        foreach (Widget child in Children)
        {
            WidgetEffect effect = effects[child];
            Grow(effect, 0, 1.1f, 0.2f).Then(() => Grow(effect, 1.1f, 1, 0.1f));
            await Wait(0.05f);
        }
    }

    private Tween Grow(WidgetEffect effect, float from, float to, float seconds) =>
        Tweens.Count(this, from, to, seconds, scale => effect.Scale = new Vector2(scale));
}

/// <summary>From which side something comes.</summary>
public enum SideStart
{
    Left = -1,
    Right = 1,
}

/// <summary>Lets widgets slide in from one side, one after another, while they fade in.</summary>
public sealed class UIFadeAndMoveChild : Component
{
    private const float Way = 300;

    private readonly Dictionary<Widget, WidgetEffect> effects = [];

    public float DelayMove { get; init; }

    /// <summary>How much later each begins to fade in than to slide.</summary>
    public float DelayFade { get; init; }

    public SideStart SideStart { get; init; } = SideStart.Left;

    public required IReadOnlyList<Widget> Children { get; init; }

    public float Duration { get; init; } = 0.25f;

    /// <summary>The rest between two of them.</summary>
    public float DelayBtw { get; init; }

    public Curve Curve { get; init; } = new(new CurveKey(0, 0, 0, 2), new CurveKey(1, 1));

    protected override void OnEnabled() => Run(Enter());

    protected override void OnDisabled()
    {
        foreach (WidgetEffect effect in effects.Values)
            effect.Reset();
    }

    private async Task Enter()
    {
        foreach (Widget child in Children)
        {
            if (!effects.TryGetValue(child, out WidgetEffect? known))
                effects[child] = known = child.AddEffect();
            (known.Alpha, known.Shift) = (0, new Vector2((int)SideStart * Way, 0));
        }

        await Wait(DelayMove);
        foreach (Widget child in Children)
        {
            if (!child.IsActive)
                continue;

            WidgetEffect effect = effects[child];
            Tweens.Count(this, 0, 1, Duration, alpha => effect.Alpha = alpha).With(Curve).After(DelayFade);
            Tweens.Count(this, (int)SideStart * Way, 0, Duration, x => effect.Shift = new Vector2(x, 0)).With(Curve);
            if (DelayBtw > 0)
                await Wait(DelayBtw);
        }
    }
}

/// <summary>Begins a movement of its widget each time that it is enabled, and takes it back when it is disabled, also while it waits to begin.</summary>
public abstract class UIDOTween : Component
{
    private Tween tween;

    public float DelayStart { get; init; }

    public required float Duration { get; init; }

    public Ease Ease { get; init; } = Ease.OutQuad;

    /// <summary>Takes the place of the ease.</summary>
    public Curve? CustomCurve { get; init; }

    public bool IsLoop { get; init; }

    public LoopKind LoopType { get; init; } = LoopKind.Yoyo;

    public Action? Callback { get; init; }

    protected WidgetEffect Effect => field ??= Get<Widget>().AddEffect();

    protected abstract void Begin();

    protected abstract void Look(float share);

    protected override void OnEnabled()
    {
        Begin();
        Look(0);
        tween = Tweens.Count(this, 0, 1, Duration, Look).With(Ease).After(DelayStart);
        if (CustomCurve != null)
            tween.With(CustomCurve);
        if (IsLoop)
            tween.Repeat(LoopType);
        else if (Callback != null)
            tween.Then(Callback);
    }

    protected override void OnDisabled()
    {
        tween.Stop();
        Effect.Reset();
    }
}

/// <summary>Moves its widget from one place to another, as seen from where the layout puts it.</summary>
public sealed class UIDOAnchorMovePos : UIDOTween
{
    private Vector2 from;
    private Vector2 to;

    public Vector2 FromPos { get; init; }

    /// <summary>The other corner of the area in which it starts at random.</summary>
    public Vector2? FromPos2 { get; init; }

    public Vector2 TargetPos { get; init; }

    public Vector2? ToPos2 { get; init; }

    protected override void Begin() => (from, to) = (Pick(FromPos, FromPos2), Pick(TargetPos, ToPos2));

    protected override void Look(float share) => Effect.Shift = from + (to - from) * share;

    private static Vector2 Pick(Vector2 one, Vector2? other) =>
        other is { } corner ? new Vector2(Dice.Range(one.X, corner.X), Dice.Range(one.Y, corner.Y)) : one;
}

public sealed class UIDOFade : UIDOTween
{
    public float FromAlpha { get; init; }

    public float TargetAlpha { get; init; } = 1;

    protected override void Begin()
    {
    }

    protected override void Look(float share) => Effect.Alpha = FromAlpha + (TargetAlpha - FromAlpha) * share;
}

public sealed class UIDOScale : UIDOTween
{
    public Vector2 ScaleStart { get; init; }

    public Vector2 ScaleEnd { get; init; } = Vector2.One;

    protected override void Begin()
    {
    }

    protected override void Look(float share) => Effect.Scale = ScaleStart + (ScaleEnd - ScaleStart) * share;
}

/// <summary>Turns its widget without end.</summary>
public sealed class Spinner : Component
{
    /// <summary>25 in a sixtieth of a second.</summary>
    public float DegreesPerSecond { get; init; } = 1500;

    private WidgetEffect Effect => field ??= Get<Widget>().AddEffect();

    protected override void OnUpdate(float delta) => Effect.Rotation = (Effect.Rotation + DegreesPerSecond * delta) % 360;
}

/// <summary>Shows the time of a slider for a moment after it was moved.</summary>
public sealed class ScrubBarTimer : Component
{
    private float left;
    private int seconds;

    /// <summary>How long the time stays after a move.</summary>
    public float CooldownTime { get; init; } = 0.5f;

    /// <summary>"01 : 15", or nothing.</summary>
    public Phrase Text => left > 0 ? $"{seconds / 60:00} : {seconds % 60:00}" : "";

    public void OnScrubBarSliderMove(float value)
    {
        seconds = (int)value;
        left = CooldownTime;
    }

    protected override void OnUpdate(float delta) => left -= delta;
}
