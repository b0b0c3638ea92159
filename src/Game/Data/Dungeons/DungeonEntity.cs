namespace Game.Data;

/// <summary>The stages of one dungeon in the order of play, each with the number of card picks after it.</summary>
public sealed class DungeonEntity(int dungeon)
{
    public int Dungeon { get; } = dungeon;

    public List<(DungeonStageEntity Stage, int BuffCount)> Stages { get; } = [];

    public void AddStage(DungeonStageEntity stage, int buffCount) => Stages.Add((stage, buffCount));

    /// <summary>Returns the first stage for a number beyond the last.</summary>
    public DungeonStageEntity GetStage(int stage) => Stages[stage < Stages.Count ? stage : 0].Stage;

    public bool IsBuffStage(int stage) => GetBuffStage(stage) > 0;

    public int GetBuffStage(int stage) => stage < Stages.Count ? Stages[stage].BuffCount : 0;
}
