using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Online;

namespace Game.Meta;

/// <summary>Counts what the player does towards the wheel's missions, and pays their stages in order.</summary>
public sealed class LuckyWheelMissionService(LuckyWheelMissionTable table, LuckyWheelSave save, TalentService talents) : Service
{
    public bool CanReceive
    {
        get
        {
            for (int i = 0; i < table.Size; i++)
            {
                if (StateOf(CurrentOf(table.Rows[i])) == EPrizeState.Ready)
                    return true;
            }

            return false;
        }
    }

    /// <summary>The first unclaimed stage of each mission, or its last stage.</summary>
    public IEnumerable<LuckyWheelMissionStage> CurrentStages => table.Rows.Select(CurrentOf);

    public override void OnInit()
    {
        Count(EventKey.Action_LoginNewDay, ELuckyWheelMission.Login);
        Count(EventKey.Action_PlayDungeon, ELuckyWheelMission.PlayDungeon);
        Count(EventKey.Action_PlayDungeonGold, ELuckyWheelMission.PlayDungeonGold);
        Count(EventKey.Action_PlayDungeonScroll, ELuckyWheelMission.PlayDungeonScroll);
        Count(EventKey.Action_PlayDungeonStone, ELuckyWheelMission.PlayDungeonStone);
        Count(EventKey.Action_OpenSilverChest, ELuckyWheelMission.OpenSilverChest);
        Count(EventKey.Action_WatchAds, ELuckyWheelMission.WatchAds);
        Count(EventKey.Action_ClaimBuff, ELuckyWheelMission.ClaimBuff);
        Count(EventKey.Action_Revive, ELuckyWheelMission.Revive);
        Count(EventKey.Action_UpgradeTalent, ELuckyWheelMission.UpgradeTalent);
    }

    public long ProgressOf(ELuckyWheelMission mission) => save.MissionsSave[mission].Progress;

    public EPrizeState StateOf(LuckyWheelMissionStage stage) => save.MissionsSave[stage.Mission] switch
    {
        var mission when stage.Id < mission.Received => EPrizeState.Claimed,
        var mission when stage.Id == mission.Received && mission.Progress >= stage.Target => EPrizeState.Ready,
        _ => EPrizeState.Ahead,
    };

    /// <summary>False for a stage that can no longer be reached, because too few levels of the talents are left.</summary>
    public bool IsPossible(LuckyWheelMissionStage stage) =>
        stage.Mission != ELuckyWheelMission.UpgradeTalent || StateOf(stage) != EPrizeState.Ahead || stage.Target - ProgressOf(stage.Mission) <= talents.LevelsLeft;

    /// <summary>Null unless this very stage is ready in the season in which the player asked for it.</summary>
    public List<LootParams>? Claim(LuckyWheelMissionStage stage, DateTime seasonEnd)
    {
        if (seasonEnd != save.TimeEndSeason || StateOf(stage) != EPrizeState.Ready)
            return null;

        save.MissionsSave[stage.Mission].Received++;
        save.Save();
        return Rewards.Grant(stage.Reward);
    }

    public LuckyWheelMissionStage CurrentOf(LuckyWheelMissionEntity mission) => mission.GetStage(save.MissionsSave[mission.Mission].Received);

    private void Count(EventKey action, ELuckyWheelMission mission) => Listen(action, () => save.IncreaseProgress(mission));
}
