/*
 * Shows how a guild event ended, with the hero beside a counter in front of the guild's flag. The
 * points come from the battle's outcome, where the controller put them as loot, and the count-up
 * only animates them. Building the stand starts the animation, which runs on while the panel is
 * already visible.
 */
using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Guilds;
using Game.UI;

namespace Game.Modes;

/// <summary>The result of a guild event. The points are counted up in front of the guild's flag; they were donated before.</summary>
public sealed class UIGuildEventEndGamePanel(GameGuildService guilds) : UIBaseEndGamePanel("Result/ToGuild")
{
    private const float SecondsBeforeCount = 0.6f;
    private const float SecondsPerPoint = 0.16f;

    private int shownPoints;

    protected override string ZoneTxt => field ??= LocalizeText.GetLocalize($"Guild/Title_GuildEvent_{Outcome.Dungeon}");

    /// <summary>
    /// Picks the guild points out of the other loot. The sum is 0 if none were won or the player
    /// had left the guild, since the controller adds no such loot then.
    /// </summary>
    private int Points => (int)Outcome.ItemRewards.Sum(static loot => loot.Data is ResourceData { Resource: EResource.GuildPoint } won ? won.Value : 0);

    protected override Widget CreateStand()
    {
        // The pose, like the rays behind the flag, depends on at least one point having been won.
        UIPlayerActor hero = new() { FigureHeight = 220, Gun = Outcome.Gun, Pose = Points > 0 ? "win" : "idle/fight", Anchor = Anchor.Bottom, At = new Vector2(-195, 24) };
        Plate counter = new(Kit.Panel)
        {
            Name = "GuildPoints",
            Anchor = Anchor.Bottom,
            At = new Vector2(100, 20),
            Size = new Vector2(320, 190),
            Children = [new Column { Children = [Count(), new Label { Key = "Resource/GuildPoint", Style = TextStyle.Body }] }],
        };
        Overlay stand = new()
        {
            Components = [new UITweenScale { FromScale = new Vector2(0.5f), IsFading = true }],
            Children =
            [
                new Image(Kit.Rays) { Size = new Vector2(820), At = new Vector2(100, 60), Alpha = 0.5f, IsActive = Points > 0, Components = [new Spinner { DegreesPerSecond = 18 }] },
                new UIGuildFlagPreview { Flag = () => guilds.OwnGuild?.GuildFlag, Height = 480, IsWaving = true, Anchor = Anchor.Top, At = new Vector2(100, 0) },
                counter,
                hero,
            ],
        };
        hero.Show(Outcome.Hero);
        // Started without waiting for it, so the stand is returned at once and the counter begins
        // at +0.
        Run(CountUp(counter));
        return stand;
    }

    private Row Count() => new()
    {
        Spacing = 14,
        Children = [new Image("resources/GuildPoint") { Size = new Vector2(100) }, new Label { Text = () => $"+{shownPoints}", Style = TextStyle.Huge with { Size = 96 } }],
    };

    private async Task CountUp(Widget counter)
    {
        await Wait(SecondsBeforeCount);
        // With 3 points the steps come after 0.6, 0.76 and 0.92 seconds. With 0 points the loop is
        // skipped and +0 stays, without a sound.
        while (shownPoints < Points)
        {
            shownPoints++;
            counter.Punch();
            Sounds.Play("GuildEvent/Point");
            await Wait(SecondsPerPoint);
        }
    }
}
