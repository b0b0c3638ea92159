/*
 * Turns each mission into a Goal for a UIGoalList, shown in a window under the season clock and
 * the key counter. The goals hold functions rather than values, so the list can ask the mission
 * service for the present progress, stage and state at any time.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The missions of the season: those with a reward to claim first, the finished ones last. One that can no longer be done is left out.</summary>
public sealed class UILuckyWheelMissionPanel : UIWheelSeasonPanel
{
    private readonly LuckyWheelMissionService missions;

    public UILuckyWheelMissionPanel(LuckyWheelService wheel, LuckyWheelMissionService missions, LuckyWheelMissionTable table) : base(wheel)
    {
        this.missions = missions;
        UIResourcePanel keys = new(EResource.WindKey);
        Widget list = new() { Size = new Vector2(1000, 740), Children = [new UIGoalList(table.Rows.Where(row => missions.IsPossible(missions.CurrentOf(row))).Select(GoalOf), landing: keys)] };
        Content = new UIWindow
        {
            Title = "Events/Missions",
            HasClose = true,
            Body = new Column { Spacing = 16, Children = [new Row { Spacing = 80, Children = [CreateClock(), keys] }, list] },
        };
    }

    /// <summary>
    /// Stage() is called anew by each lambda, so one goal moves on through the stages of its
    /// mission as CurrentOf does. A stage that is Ahead but no longer possible falls through to
    /// Done, together with the claimed ones.
    /// </summary>
    private Goal GoalOf(LuckyWheelMissionEntity entity)
    {
        ELuckyWheelMission mission = entity.Mission;
        return new Goal
        {
            Name = $"{mission}",
            Icon = $"Mission/{mission}",
            Title = target => LocalizeText.GetLocalize($"LuckyWheel/Title_{mission}", target),
            Progress = () => missions.ProgressOf(mission),
            Target = () => Stage().Target,
            Reward = () => Stage().Reward,
            State = () => missions.StateOf(Stage()) switch
            {
                EPrizeState.Ready => EGoalState.Claimable,
                EPrizeState.Ahead when missions.IsPossible(Stage()) => EGoalState.InProgress,
                _ => EGoalState.Done,
            },
            NeedsAd = () => Stage().Claim == EMissionClaim.Ads,
            AdPlace = "luckywheel_achievement_reward",
            AdPlacement = "luckywheel_achievement_claim",
            PrepareClaim = () =>
            {
                // The stage is fixed before the returned action runs, so that it claims the stage
                // the player pressed even if the current one has changed by then. SeasonEnd is the
                // end read when the panel was built, not the present one.
                LuckyWheelMissionStage stage = Stage();
                return () => missions.Claim(stage, SeasonEnd) != null;
            },
            Go = () => LuckyWheelMissionLocator.Locator(mission, this),
        };

        LuckyWheelMissionStage Stage() => missions.CurrentOf(entity);
    }
}
