namespace Game.UI;

/// <summary>Something on a screen that moves in when the screen is shown and out before it goes.</summary>
public interface ITransitionElement
{
    /// <summary>Puts it into the state from which it is shown.</summary>
    void Init();

    /// <summary>Completes when it is there.</summary>
    Task Show();

    /// <summary>What its screen calls: shows it, unless code does that.</summary>
    Task AutoShow();

    Task Hide();

    Task AutoHide();

    bool IsCompleted { get; }
}

/// <summary>Who plays a transition.</summary>
public enum ETweenRun
{
    /// <summary>The panel on which it lies.</summary>
    Auto,

    /// <summary>Only the code that owns it.</summary>
    Manual,
}

/// <summary>How fast and how softly screens come and go.</summary>
public sealed record UITweenFadeMoveSettings
{
    public static readonly UITweenFadeMoveSettings Shared = new();

    /// <summary>A little beyond the end and back.</summary>
    public Curve TransitionInBlendCurve { get; init; } = new(new CurveKey(0, 0, 0, 2.6f), new CurveKey(0.7f, 1.04f), new CurveKey(1, 1));

    public Curve TransitionOutBlendCurve { get; init; } = new(new CurveKey(0, 0), new CurveKey(1, 1, 2, 0));

    public float TransitionInDuration { get; init; } = 0.22f;

    public float TransitionOutDuration { get; init; } = 0.14f;
}
