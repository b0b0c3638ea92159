using Game.Battle;

namespace Game.Modes;

/// <summary>Reserves the mode <see cref="Data.GameMode.Training"/>. It has no template, so nothing can start it.</summary>
public sealed class TrainingGameController : GameController
{
    public override Task PrepareLevel(int room) => throw new NotImplementedException();

    public override Task StartBattle() => throw new NotImplementedException();

    public override LevelBuilderBase GetLevelBuilder() => throw new NotImplementedException();

    public override IEnemySpawner GetEnemySpawnHandler() => throw new NotImplementedException();

    public override ActorBase GetMainActor() => throw new NotImplementedException();
}
