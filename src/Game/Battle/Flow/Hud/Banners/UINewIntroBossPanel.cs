/*
 * Presents one boss on a slanted band, with the figure sliding in from the right and the text from
 * the left. BossIntroductions creates the panel and calls SetUp, which pauses the battle, fills in
 * the texts and fits the boss's preview to the screen. The ContinuePrompt ends it through OnBack,
 * which starts a fade to black; the panel deactivates behind the black, and the fade is then
 * released.
 */
using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Battle;

/// <summary>Holds the battle and presents a boss with its figure, its name and a line about it.</summary>
public sealed class UINewIntroBossPanel : Panel
{
    private const float BandAngle = 4;
    private const float FigureScale = 1.5f;

    /// <summary>A figure that reaches further towards the text, a long and flat one, is moved back and up.</summary>
    private const float RoomBeforeText = 540;

    /// <summary>In art units; a taller boss is shown smaller, so that its head stays on the screen.</summary>
    private const float TallestFigure = 560;

    private static readonly Color Hot = Color.Hex("FF5D5D");

    private readonly Label titleText = new() { Style = TextStyle.Huge with { Size = 136 }, MaxWidth = 860 };
    private readonly Label subTitleText = new() { Style = TextStyle.Body with { Size = 38 }, Wraps = true, MaxWidth = 780, TextAlign = new Vector2(0, 0.5f) };
    private readonly Widget bossParent = new() { At = new Vector2(470, -320), Components = [new UITweenFadeMove { Offset = new Vector2(700, 0), DelayIn = 0.1f }] };
    /// <summary>
    /// Set when the fade begins and not reset, so further presses during the fade do not start a
    /// second one.
    /// </summary>
    private bool isClosing;

    public UINewIntroBossPanel()
    {
        Add(new Veil { Top = Kit.Veil.WithAlpha(0.85f), Bottom = Kit.Veil.WithAlpha(0.85f) }, index: 0);

        Content = new Overlay
        {
            Children =
            [
                Band(),
                bossParent,
                new Column
                {
                    Align = Align.Start,
                    Spacing = 4,
                    Width = 860,
                    At = new Vector2(-400, -20),
                    Components = [new UITweenFadeMove { Offset = new Vector2(-700, 0), DelayIn = 0.25f }],
                    Children =
                    [
                        new Row
                        {
                            Spacing = 14,
                            Children = [new Image("ui-kit-4/boss.mask"), new Label { Key = "Battle/Boss", Style = TextStyle.Title with { Size = 52, Color = TextStyle.Critical.Color } }],
                        },
                        titleText,
                        subTitleText,
                    ],
                },
                new ContinuePrompt(),
            ],
        };
    }

    public void SetUp(BossIntroEntity boss)
    {
        // Hold takes effect here, and its release is tied to the panel being left, so every way of
        // leaving must go through WhenLeft or the battle stays paused.
        WhenLeft(Pause.Hold().Dispose);
        (titleText.Key, subTitleText.Key) = (boss.Name, boss.Description);

        SceneObject preview = Host.Current.Templates.Create(boss.Path);
        // A template without a figure gives an empty box, which means full scale and no shift
        // below.
        Bounds box = preview.FindBelow<Figure>(withInactive: true)?.Skeleton.Box ?? default;
        // Up to a top of 560 the scale is 1.5; above that it falls so that the head stays at 840.
        // A top of 840 gives a scale of 1.
        float scale = FigureScale * TallestFigure / MathF.Max(box.Top, TallestFigure);
        preview.LocalScale = new Vector2(scale);
        preview.FacesLeft = true;
        // The figure faces left, so its right side reaches towards the text. With a Right of 400
        // at scale 1.5 it reaches 600, which is 60 too far, and it moves 60 to the right and 30
        // up.
        if (box.Right * scale - RoomBeforeText is > 0 and float overhang)
            preview.LocalPosition = new Vector2(overhang, overhang / 2) * Renderer.ART_UNIT;
        bossParent.Add(preview);

        Show();
        Sounds.Play("Boss/Roar");
    }

    /// <summary>
    /// Going back must pass through the fade instead of closing at once.
    /// </summary>
    public override void OnBack() => TriggerClose();

    /// <summary>Returns to the battle behind a fade.</summary>
    public void TriggerClose()
    {
        if (!isClosing)
            PanelManager.Instance?.Run(FadeAndClose());
    }

    /// <summary>A slanted band that is wider than any window.</summary>
    private static Widget Band() => new()
    {
        Size = new Vector2(3200, 560),
        LocalRotation = BandAngle,
        Components = [new UITweenScale { FromScale = new Vector2(1, 0), IsFading = true }],
        Children =
        [
            new Fill(Color.Hex("1B1433")) { Margin = -20 },
            new Fill(Hot) { Margin = -12 },
            new Fill(Color.Hex("3A0F33"), Color.Hex("961F55")),
            new UIScrollBackground("ui-kit-4/boss.mask") { Tint = Color.White.WithAlpha(0.06f), TileSize = 190, offsetScroll = new Vector2(0.5f, 0) },
            new Widget
            {
                Anchor = Anchor.Fill,
                IsClipping = true,
                Children = [new Image(Kit.Rays) { Size = new Vector2(1300), At = new Vector2(470, -40), Tint = Hot, Components = [new Spinner { DegreesPerSecond = 14 }] }],
            },
        ],
    };

    /// <summary>
    /// The manager runs this task, because the panel deactivates itself partway through.
    /// </summary>
    private async Task FadeAndClose()
    {
        isClosing = true;

        try
        {
            await TransitionController.Instance.Trigger(Color.Black);
            // Reached only once the transition has been awaited, so the change back to the battle
            // is hidden.
            Deactivate();
        }
        finally
        {
            // Runs even if the transition or the closing throws, as the screen would otherwise
            // stay black. It is not awaited, so the battle is already back while the black lifts.
            _ = TransitionController.Instance.Release();
        }
    }
}
