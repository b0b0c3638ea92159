using System.Numerics;

namespace Game.Battle;

/// <summary>A dead state that releases other enemies, to alternating sides.</summary>
public sealed class ActorDeadStateSpawnAlly : ActorDeadState, ISummoner
{
    public int NumberChild { get; init; } = 3;

    public string ChildId { get; init; } = "Enemy0";

    string ISummoner.SummonedId => ChildId;

    public override void Enter()
    {
        base.Enter();
        Messenger.Broadcast(EventKey.EnemyAllySpawn);
        Vector2 position = Character.Position;
        BattleFlows.Current.Run(new Offspring(Character, ChildId).Scatter(NumberChild, () => position));
    }
}
