using System.Numerics;
using Game.Core;

namespace Game.UI;

/// <summary>
/// A mark that breathes on a button. It looks once whether one of its reasons holds, and again when all are asked to; a
/// click on the button puts it away until then.
/// </summary>
public sealed class NoticeIcon : Widget
{
    private const float Tick = 1 / 60f;

    private readonly Image mark = new(Kit.Badge) { IsActive = false };
    private readonly WidgetEffect breath;

    public NoticeIcon()
    {
        Size = new Vector2(34);
        Anchor = Anchor.TopRight.By(0.65f, 0.65f);
        TouchMode = TouchMode.Transparent;
        breath = mark.AddEffect();
        Add(mark);
    }

    [Flags]
    public enum NoticeType
    {
        None = 0,
        CheckUpgradeAvailable = 2,
        CheckCollectionMachineGun = 4,
        CheckCollectionGun = 8,
        CheckFreeReward = 16,
    }

    /// <summary>Adds the reasons that belong to its flags.</summary>
    public NoticeType Type
    {
        init
        {
            if (value.HasFlag(NoticeType.CheckUpgradeAvailable))
                Handler = [.. Handler, new NoticeCheckUpgrade()];
        }
    }

    public IReadOnlyList<INoticeHandler> Handler { get; init; } = [];

    public bool IsMarked => mark.IsActive;

    private static Board All => Host.Current.GetOrAdd<Board>();

    /// <summary>Lets every mark look again.</summary>
    public static void RecheckState() => All.Recheck?.Invoke();

    public void Check() => mark.SetActive(Handler.Any(static handler => handler.CheckState()));

    protected override void OnCreated()
    {
        if (FindAbove<Button>() is { } button)
            button.Clicked += () => mark.SetActive(false);
        else if (FindAbove<ImageButtonAnimation>() is { } animated)
            animated.AddListener(() => mark.SetActive(false));

        Board board = All;
        board.Recheck += Check;
        Undo(() => board.Recheck -= Check);
    }

    protected override void OnStarted() => Delay(10 * Tick, Check);

    protected override void OnUpdate(float delta) =>
        breath.Scale = new Vector2(1 + MathF.Sin((float)(RealTime.Now / Tick % 50) * MathF.Tau / 50) / 12);

    private sealed class Board
    {
        public Action? Recheck { get; set; }
    }
}
