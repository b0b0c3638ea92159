using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>A wall of shields, one for each achievement.</summary>
public sealed class UIAchievementQuestPage : UIContentTab
{
    private readonly UIQuestPanel panel;
    private readonly AchievementService achievements;

    public UIAchievementQuestPage(UIQuestPanel panel, AchievementService achievements, AchievementQuestTable table)
    {
        (this.panel, this.achievements) = (panel, achievements);
        AchievementQuestEntity[] listed = [.. table.Playable];
        int stages = listed.Sum(static row => row.Achievements.Count);
        Image trophy = new("goals/trophy") { Size = new Vector2(76) };
        Children =
        [
            new Row
            {
                Anchor = Anchor.Top,
                Spacing = 18,
                Children =
                [
                    trophy,
                    new Label { Key = "Achievement/Earned", Style = TextStyle.Button },
                    new UIProgress(Kit.BarLevel) { Width = 700, Amount = () => (float)Earned(listed) / Math.Max(stages, 1), Text = () => $"{Earned(listed)}/{stages}" },
                ],
            },
            new UIGoalList(listed.Select(GoalOf), lanes: 2, landing: trophy) { Margin = new Edges(0, 88, 0, 0) },
        ];
    }

    private int Earned(AchievementQuestEntity[] listed)
    {
        int earned = 0;
        foreach (AchievementQuestEntity row in listed)
            earned += achievements.ReceivedOf(row.Type);
        return earned;
    }

    private Goal GoalOf(AchievementQuestEntity row)
    {
        EAchievement kind = row.Type;
        EHero hero = AchievementService.HeroOf(kind);
        return new Goal
        {
            Name = $"{kind}",
            Icon = hero == EHero.None ? $"goals/{kind}" : ResourcesLoader.GetSprite(AtlasName.Hero, hero)?.Name ?? "",
            IconSize = hero == EHero.None ? 70 : 54,
            Title = target => hero == EHero.None
                ? LocalizeText.GetLocalize($"Achievement/Title_{kind}", target.TruncateValue())
                : LocalizeText.GetLocalize("Achievement/Title_OwnHero", LocalizeText.GetLocalize($"Hero_Name/{hero}")),
            Progress = () => achievements.ProgressOf(kind),
            Target = () => Stage().Target,
            Reward = () => Stage().Reward,
            State = () => achievements.IsLootAll(kind) ? EGoalState.Done : achievements.CanReceive(kind) ? EGoalState.Claimable : EGoalState.InProgress,
            NeedsAd = () => Stage().Claim == EMissionClaim.Ads,
            AdPlace = "achievement_reward",
            AdPlacement = "achievement_claim",
            PrepareClaim = () =>
            {
                int index = Stage().Index;
                return () => achievements.ReceiveAchievement(kind, index);
            },
            Go = () => AchievementQuestLocator.AchievementLocator(kind, panel),
            Stages = row.Achievements.Count,
            ClaimedStages = () => achievements.ReceivedOf(kind),
        };

        AchievementStageEntity Stage() => row.GetStage(achievements.ReceivedOf(kind));
    }
}
