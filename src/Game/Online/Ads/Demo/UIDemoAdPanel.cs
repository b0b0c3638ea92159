/*
 * Runs one demo ad from a fixed end time that drives both the countdown and the closing. The
 * constructor builds the layers, and Show then adds the clip, sets the end and starts the delay.
 * Whoever opened the panel reads IsWatched once it has been left, which tells a full run from an
 * early close.
 */
using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Online;

/// <summary>The demo ad: a clip that fills the screen, a countdown, and a cross that closes it early.</summary>
public sealed class UIDemoAdPanel : Panel
{
    public const float Seconds = 6;

    private readonly Overlay stage = new();
    private readonly Label headline = new() { Style = TextStyle.Huge, Anchor = Anchor.Top, Margin = new Edges(200, 70, 200, 0) };
    private double end;

    public UIDemoAdPanel()
    {
        Add(new UITweenFadeMove());
        Add(stage, index: 0);
        // Also inserted at index 0, which pushes the stage up by one: the dark fill lies behind
        // the clip.
        Add(new Fill(TextStyle.Ink), index: 0);
        headline.Add(new UITweenScale { DelayIn = 0.4f, FromScale = new Vector2(1.8f), IsFading = true });
        Content = new Overlay
        {
            Children =
            [
                new Button { Anchor = Anchor.Fill, IsFocusable = false },
                headline,
                new UICountdownRing(() => SecondsLeft, Seconds)
                {
                    Anchor = Anchor.TopLeft,
                    Margin = Kit.EdgeMargin,
                    Size = new Vector2(128),
                    RingWidth = 20,
                    Children = [new Label { Text = () => $"{(int)MathF.Ceiling(SecondsLeft)}", Style = TextStyle.Title with { Size = 52 } }],
                },
                new UICloseButton { Name = "ButtonCloseAd", Anchor = Anchor.TopRight, Margin = Kit.EdgeMargin + 16 },
                new Row
                {
                    Anchor = Anchor.Bottom,
                    Margin = Kit.EdgeMargin + 12,
                    Spacing = Kit.Gap,
                    Children = [new Image("features-2/advert") { Size = new Vector2(64) }, new Label { Key = LocalizeKey.AdKey._Demo, Style = TextStyle.Button }],
                },
            ],
        };
    }

    public override bool IsAboveWaiting => true;

    /// <summary>It ran to its end.</summary>
    public bool IsWatched { get; private set; }

    /// <summary>
    /// Subtracts as doubles and narrows only the small difference, which keeps the fractions of a
    /// second. Before Show the end is 0, so the result is 0 too.
    /// </summary>
    private float SecondsLeft => (float)Math.Max(end - RealTime.Now, 0);

    public void Show(DemoAdClip clip)
    {
        stage.Add(clip);
        headline.Key = clip.Headline;
        end = RealTime.Now + Seconds;
        Show();
        Delay(Seconds, () =>
        {
            // Set before closing, because the demo network reads it when the panel is left and
            // grants the reward only if it is true.
            IsWatched = true;
            Close();
        });
    }
}
