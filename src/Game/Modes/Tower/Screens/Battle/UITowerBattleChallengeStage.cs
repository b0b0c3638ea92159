/*
 * Builds the banner once in the constructor, with labels that read two text fields through
 * delegates. Show fills the sign and these fields, opens the panel, plays the gong and starts the
 * timeout of two seconds. SpecialGameChallenge calls it at the start of the battle and does not
 * wait for it to end.
 */
using System.Numerics;
using Game.UI;

namespace Game.Modes;

/// <summary>The banner that shows a floor's rule when its battle starts. The battle goes on behind it.</summary>
public sealed class UITowerBattleChallengeStage : Panel
{
    private const float Seconds = 2;

    private readonly UITowerSign sign = new(190);
    private string sentence = "";
    private string challengeName = "";

    public UITowerBattleChallengeStage()
    {
        // Touches go through to the battle, which keeps running under the banner.
        TouchMode = TouchMode.Transparent;
        Content = new Column
        {
            Anchor = Anchor.Point(0.5f, 0.63f).By(0.5f, 0.5f),
            Spacing = 18,
            Components = [new UITweenScale { FromScale = new Vector2(1.6f), IsFading = true }],
            Children =
            [
                sign,
                new Plate(Kit.Panel)
                {
                    Children =
                    [
                        new Column
                        {
                            Margin = new Edges(48, 24, 48, 28),
                            Children =
                            [
                                new Label { Text = () => sentence, Style = TextStyle.Title with { Size = 40 }, MaxWidth = 1400 },
                                new Label { Name = "ChallengeName", Text = () => challengeName, Style = TextStyle.Small },
                            ],
                        },
                    ],
                },
            ],
        };
    }

    /// <param name="floor">Counted from 1.</param>
    public void Show(ChallengeData data, int floor)
    {
        sign.Show(data);
        (sentence, challengeName) = (data.Description, $"Stage {floor} - {data.Challenge}");
        // Opened after the texts are set, so the banner does not appear with empty ones. Stage
        // index 2 arrives here as floor 3 and gives, for example, "Stage 3 - Time".
        Show();
        Sounds.Play("Tower/Gong");
        TimeOut(Seconds);
    }
}
