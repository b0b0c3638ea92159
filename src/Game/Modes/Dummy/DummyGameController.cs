using Game.Battle;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>One room with a target dummy, for measuring damage. The run lives in memory only and has no result.</summary>
public sealed class DummyGameController : BaseGameplayController
{
    internal const string Map = "Dummy/Dummy";

    private const int RoomId = 99999999;
    private const float HintSeconds = 4;

    /// <summary>The player's own runs and trials stay as they are.</summary>
    public override void Leave()
    {
        ClearSession();
        LevelStarter.Instance.LoadMenuScene();
    }

    protected override void LoadMap()
    {
        DungeonRoomEntity room = new() { RoomId = RoomId, Map = Map };
        room.AddWave(new DungeonWaveEntity(0));
        room.AddEnemyToWave(new EnemyWaveEntity { Enemy = DummyActor.Id, EnemyLevel = 1000, SpawnPoint = ESpawnPoint.P0 }, 0);

        DungeonEntity level = new(0);
        level.AddStage(new DungeonStageEntity { RoomRandom = [room], RewardStage = [] }, buffCount: 1);
        SetGameplayData(new GameplayData(level, new DungeonSessionSave(BaseDatasave.NotSave) { Mode = GameMode.Dummy }, new DungeonSave(BaseDatasave.NotSave)));
    }

    protected override Task OnStartBattle() => Task.CompletedTask;

    protected override void TrackEndGame(EStageEnd end)
    {
    }

    protected override void EndGame(EBattleResult result)
    {
        BackButton.Instance.Add(this, Leave);
        PanelManager.ShowToast("Esc leads home", HintSeconds);
    }
}
