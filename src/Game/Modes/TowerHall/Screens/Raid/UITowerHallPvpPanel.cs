/*
 * Shows the state of a running raid and animates the stars it earns. The labels poll the
 * controller given to Show, while each DestroyBuildingStar event starts its own FlyStar task.
 * currentStar counts the stars sent off and StarsLit those that have landed, so the two differ
 * while a star is on its way.
 */
using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Modes;

/// <summary>The raid's display at the top of the screen: the opponent, the clock, and a star for each destroyed building.</summary>
public sealed class UITowerHallPvpPanel : Panel
{
    private const float SecondsBeforeStar = 1.4f;
    /// <summary>
    /// The tint compares the unrounded time, which matches the rounded label: 20.5 seconds reads as
    /// 21 in white, and 20 reads as 20 in the warning colour.
    /// </summary>
    private const int UrgentSeconds = 20;

    private readonly UIStarHolder stars;
    private TowerHallGameController raid = null!;
    private string opponentTxt = "";
    private int currentStar;

    public UITowerHallPvpPanel()
    {
        (TouchMode, OverrideBack) = (TouchMode.Transparent, true);
        stars = new UIStarHolder(56, places: 3) { StarsActive = () => StarsLit, Spacing = 4 };
        Content = new Column
        {
            Anchor = Anchor.Top,
            At = new Vector2(0, -20),
            Spacing = 4,
            Components = [new UITweenFadeMove { Offset = new Vector2(0, 140) }],
            Children =
            [
                new Plate(Kit.Pill)
                {
                    Height = 72,
                    Children =
                    [
                        new Row
                        {
                            Margin = new Edges(16, 0, 24, 0),
                            Spacing = 8,
                            Children =
                            [
                                new Image("hall-parts/clock") { Size = new Vector2(56) },
                                new Label { Name = "TimeLeft", Width = 160, Text = TimeLeft, Style = TextStyle.Title, TintOf = () => raid.SecondsLeft <= UrgentSeconds ? Kit.Bad : Color.White },
                                stars,
                            ],
                        },
                    ],
                },
                new Label { Text = () => opponentTxt, Style = TextStyle.Label },
            ],
        };
    }

    public int StarsLit { get; private set; }

    public void Show(TowerHallGameController controller)
    {
        // The clock's text and tint read this field, so it is set before the panel opens.
        raid = controller;
        opponentTxt = LocalizeText.GetLocalize("TowerHall/Title_OpponentNameEndGame", raid.Opponent.Name);
        Show();
        Listen(EventKey.DestroyBuildingStar, from => Run(FlyStar(from)));
    }

    /// <summary>
    /// Rounding up keeps the clock from showing zero while time remains: 0.3 seconds still reads as
    /// one.
    /// </summary>
    private Phrase TimeLeft() => $"{TimeSpan.FromSeconds(MathF.Ceiling(raid.SecondsLeft)).AsCountdown(isLowerCase: true)}";

    private async Task FlyStar(SceneObject from)
    {
        // The place is taken before the first wait, so buildings destroyed in quick succession
        // send their stars to different places. Further stars share the last one: with three
        // places, the indices run 0, 1, 2, 2.
        Widget place = (Widget)stars.Children[Math.Min(currentStar++, stars.Children.Count - 1)];
        await Wait(SecondsBeforeStar);
        // The position is converted after the wait, so the star starts where the camera shows the
        // building at that moment.
        Vector2 start = Screens.Current.FromWindow(Camera.Main.ToWindow(from.Position));
        // The flight is set to 0.8 seconds and the wait for it is capped at 2.
        await Await(UIHelper.FloatIcon(Sprites.Get("StarBuff/star_on"), start, place, time: 0.8f, scale: 1.6f), atMost: 2);

        StarsLit++;
        stars.PresentLastStar();
        Sounds.Play(AddressableName.SFX_Star);
    }
}
