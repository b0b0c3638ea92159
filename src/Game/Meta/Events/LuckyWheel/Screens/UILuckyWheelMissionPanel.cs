using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The missions of the season: those with a reward to claim first, the finished ones last.</summary>
public sealed class UILuckyWheelMissionPanel : UIWheelSeasonPanel
{
    private readonly LuckyWheelMissionService missions;
    private readonly Column rows = new() { Spacing = 10 };
    private UIGoalRow? finished;

    public UILuckyWheelMissionPanel(LuckyWheelService wheel, LuckyWheelMissionService missions) : base(wheel)
    {
        this.missions = missions;
        ScrollView list = new() { Size = new Vector2(1180, 740), Content = rows };
        Content = new UIWindow { Title = "Events/Missions", HasClose = true, Body = new Column { Spacing = 16, Children = [CreateClock(), list] } };
        Fill();
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (finished == null || PanelManager.Instance?.Top != this)
            return;

        finished.Stamp();
        finished = null;
    }

    private void Fill(LuckyWheelMissionStage? claimed = null)
    {
        finished = null;
        foreach (SceneObject row in rows.Children.ToArray())
            row.Destroy();

        foreach (LuckyWheelMissionStage stage in missions.CurrentStages.OrderBy(Rank))
        {
            UIGoalRow row = rows.Add(new UIGoalRow(GoalOf(stage)) { Name = $"Mission{stage.Mission}", Width = 1150 });
            if (stage == claimed)
                finished = row;
        }
    }

    private int Rank(LuckyWheelMissionStage stage) => missions.StateOf(stage) switch { EPrizeState.Ready => 0, EPrizeState.Ahead => 1, _ => 2 };

    private Goal GoalOf(LuckyWheelMissionStage stage) => new()
    {
        Icon = $"Mission/{stage.Mission}",
        Title = LocalizeText.GetLocalize($"LuckyWheel/Title_{stage.Mission}", stage.Target),
        Progress = () => missions.ProgressOf(stage.Mission),
        Target = stage.Target,
        Reward = stage.Reward,
        State = () => missions.StateOf(stage),
        Claim = () => Claim(stage),
        Go = () => Go(stage.Mission),
        Ad = stage.Claim == EMissionClaim.Ads ? ("luckywheel_achievement_reward", "luckywheel_achievement_claim") : null,
    };

    private void Claim(LuckyWheelMissionStage stage)
    {
        if (missions.Claim(stage, SeasonEnd) is not { } loot)
            return;

        if (IsOpen)
            Fill(stage);
        PanelManager.ShowRewards(loot, isLoot: false);
    }

    private void Go(ELuckyWheelMission mission)
    {
        switch (mission)
        {
            case ELuckyWheelMission.Login:
                PanelManager.ShowNotice("Notice/Notice.PleaseComebackInNextDay", translate: true);
                break;
            case ELuckyWheelMission.PlayDungeon or ELuckyWheelMission.ClaimBuff or ELuckyWheelMission.Revive:
                GoalLocator.ToPlayButton();
                break;
            case ELuckyWheelMission.PlayDungeonGold or ELuckyWheelMission.PlayDungeonStone or ELuckyWheelMission.PlayDungeonScroll:
                GoalLocator.ToFeatureButton(EFeature.DungeonEvent);
                break;
            case ELuckyWheelMission.OpenSilverChest:
                GoalLocator.ToShop();
                break;
            case ELuckyWheelMission.UpgradeTalent:
                GoalLocator.ToTalents();
                break;
            case ELuckyWheelMission.WatchAds:
                Close();
                break;
        }
    }
}
