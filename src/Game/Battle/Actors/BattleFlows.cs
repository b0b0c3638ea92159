using Game.Core;

namespace Game.Battle;

/// <summary>Owns the flows that outlive an actor, such as everything that its death sets off. They end with the scene.</summary>
public sealed class BattleFlows : Owner
{
    public BattleFlows() => Scenes.Changing += () =>
    {
        EndFlows();
        RenewFlows();
    };

    public static BattleFlows Current => Host.Current.GetOrAdd<BattleFlows>();
}
