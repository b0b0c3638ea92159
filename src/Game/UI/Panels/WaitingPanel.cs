using System.Numerics;
using Game.Core;

namespace Game.UI;

/// <summary>
/// Covers the screen while the game waits for a purchase, an advert or the network, and blocks all touches. After a
/// while the player can close it; the operation itself continues.
/// </summary>
public sealed class WaitingPanel
{
    internal const int Order = 1000;

    private const float CloseAfter = 4;

    private readonly FlowGroup reveal = new(TimeKind.Real);
    private readonly Fill backGroundImg = new(Kit.Veil);
    private readonly Canvas canvas;
    private bool canClose;

    /// <summary>Belongs to the current scene.</summary>
    private WaitingPanel() => canvas = Scenes.Current.Add(new Canvas(Order)
    {
        Name = "Waiting",
        Children =
        [
            new Button { Anchor = Anchor.Fill, IsFocusable = false, Children = [backGroundImg] },
            new Column
            {
                Spacing = 24,
                Children =
                [
                    new Stack
                    {
                        Children =
                        [
                            new Image(Kit.Rays) { Size = new Vector2(260), Alpha = 0.8f, Components = [new Spinner { DegreesPerSecond = 60 }] },
                            new Image("emblem/badge") { Height = 130 },
                        ],
                    },
                    new Label { Key = "Common/Loading", Style = TextStyle.Button },
                ],
            },
            new UICloseButton { Anchor = Anchor.TopRight, Margin = Kit.EdgeMargin, Clicked = Hide, IsShown = () => canClose && !IsCovered },
        ],
    });

    /// <summary>The instance of the current scene, or null if it has not been needed yet.</summary>
    public static WaitingPanel? Instance => Last.Panel is { canvas.IsAlive: true } panel ? panel : null;

    public static bool IsShown => Instance is { canvas.IsActive: true };

    /// <summary>Whether the window of an external service is open above the overlay.</summary>
    public static bool IsCovered => PanelManager.Instance?.Top is { IsAboveWaiting: true };

    private static Memory Last => Host.Current.GetOrAdd<Memory>();

    /// <summary>Shows the overlay. The last call of <c>Show</c> or <c>Hide</c> counts; calls are not nested.</summary>
    public static void Show(Action? onShown = null, float backGroundAlpha = 0.8f)
    {
        Create().SetUp(backGroundAlpha);
        onShown?.Invoke();
    }

    public static void Hide() => Instance?.Deactivate();

    public static WaitingPanel Create() => Instance ?? (Last.Panel = new WaitingPanel());

    public void SetUp(float backGroundAlpha = 0.8f)
    {
        backGroundImg.Top = backGroundImg.Bottom = Kit.Veil.WithAlpha(backGroundAlpha);
        Active();
        canClose = false;
        reveal.Stop();
        reveal.Delay(CloseAfter, () => canClose = true);
    }

    public void Active() => canvas.SetActive(true);

    public void Deactivate()
    {
        reveal.Stop();
        canvas.SetActive(false);
    }

    private sealed class Memory
    {
        public WaitingPanel? Panel { get; set; }
    }
}
