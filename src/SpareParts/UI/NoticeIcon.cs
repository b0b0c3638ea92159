using Game.Core;

namespace Game.UI;

/// <summary>
/// A pulsing mark on a button. Its conditions are checked once, and again on <see cref="RecheckState"/>. A click on
/// the button hides it until then.
/// </summary>
public sealed class NoticeIcon : Mark
{
    private const float Tick = 1 / 60f;

    public NoticeIcon() => Dot.SetActive(false);

    [Flags]
    public enum NoticeType
    {
        None = 0,
        CheckUpgradeAvailable = 2,
        CheckCollectionMachineGun = 4,
        CheckCollectionGun = 8,
        CheckFreeReward = 16,
    }

    /// <summary>Adds the conditions of the given flags.</summary>
    public NoticeType Type
    {
        init
        {
            if (value.HasFlag(NoticeType.CheckUpgradeAvailable))
                Handler = [.. Handler, new NoticeCheckUpgrade()];
        }
    }

    public IReadOnlyList<INoticeHandler> Handler { get; init; } = [];

    public bool IsMarked => Dot.IsActive;

    private static Board All => Host.Current.GetOrAdd<Board>();

    /// <summary>Checks the conditions of all marks again.</summary>
    public static void RecheckState() => Listeners.Call(All.OnRecheck);

    public void Check() => Dot.SetActive(Handler.Any(static handler => handler.CheckState()));

    protected override void OnCreated()
    {
        if (FindAbove<Button>() is { } button)
            button.Clicked += () => Dot.SetActive(false);
        else if (FindAbove<ImageButtonAnimation>() is { } animated)
            animated.AddListener(() => Dot.SetActive(false));

        Board board = All;
        board.OnRecheck += Check;
        Undo(() => board.OnRecheck -= Check);
    }

    protected override void OnStarted() => Delay(10 * Tick, Check);

    protected override float Pulse => 1 + MathF.Sin((RealTime.Now / Tick).Within(50) * MathF.Tau / 50) / 12;

    private sealed class Board
    {
        public Action? OnRecheck { get; set; }
    }
}
