using System.Numerics;
using Game.Core;

namespace Game.UI;

/// <summary>
/// Covers the whole screen while the game waits for something outside: a purchase, an advert, the network. It catches
/// all touches; after a while it can be put away by hand, which ends the overlay and not the work.
/// </summary>
public sealed class WaitingPanel
{
    private const int Order = 1000;
    private const float CloseAfter = 4;

    private readonly FlowGroup reveal = new(TimeKind.Real);
    private Canvas? canvas;
    private Fill? background;
    private Widget? closeButton;

    private static WaitingPanel Instance => Host.Current.GetOrAdd<WaitingPanel>();

    public static bool IsShown => Instance.canvas is { IsAlive: true, IsActive: true };

    /// <summary>The last `Show` or `Hide` counts, however many there were before.</summary>
    public static void Show(Action? onShown = null, float backGroundAlpha = 0.8f)
    {
        Instance.SetUp(backGroundAlpha);
        onShown?.Invoke();
    }

    public static void Hide() => Instance.Deactive();

    private void SetUp(float backGroundAlpha)
    {
        if (canvas is not { IsAlive: true })
            Build();

        background!.Top = background.Bottom = Kit.Veil.WithAlpha(backGroundAlpha);
        canvas!.SetActive(true);
        closeButton!.SetActive(false);
        reveal.Stop();
        reveal.Delay(CloseAfter, () => closeButton.SetActive(true));
    }

    private void Deactive()
    {
        reveal.Stop();
        if (canvas is { IsAlive: true })
            canvas.SetActive(false);
    }

    /// <summary>It lives in the scene and goes with it.</summary>
    private void Build()
    {
        background = new Fill(Kit.Veil);
        closeButton = new UICloseButton { Anchor = Anchor.TopRight, Margin = Kit.EdgeMargin, Clicked = Hide };
        canvas = Scenes.Current.Add(new Canvas(Order)
        {
            Name = "Waiting",
            Children =
            [
                new Button { Anchor = Anchor.Fill, Children = [background] },
                new Column
                {
                    Spacing = 24,
                    Children =
                    [
                        new Image("ui-kit-3/burst.rays") { Size = new Vector2(160), Components = [new Spinner { DegreesPerSecond = 60 }] },
                        new Label { Key = "Common/Loading", Style = TextStyle.Button },
                    ],
                },
                closeButton,
            ],
        });
    }
}
