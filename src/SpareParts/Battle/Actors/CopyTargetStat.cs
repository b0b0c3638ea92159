using Game.Data;

namespace Game.Battle;

/// <summary>Keeps one stat of the actor equal to that of another actor, such as a drone's damage to the hero's.</summary>
public sealed class CopyTargetStat : CharacterBehaviour
{
    private ActorBase? owner;
    private ActorBase? target;
    private Stat? followed;

    public required ECharacterType TargetType { get; init; }

    public required StatKey TargetStat { get; init; }

    public override void OnActive(ActorBase actor)
    {
        StopFollowing();
        (Active, owner) = (true, actor);
        target ??= Actors.FindFirst(TargetType);
        followed = target?.Stats.GetStat(TargetStat);
        followed?.AddListener(OnStatUpdated);
    }

    public override void OnDeactivate(ActorBase actor)
    {
        base.OnDeactivate(actor);
        StopFollowing();
    }

    public override void OnDestroy(ActorBase actor) => StopFollowing();

    private void StopFollowing()
    {
        followed?.RemoveListener(OnStatUpdated);
        followed = null;
    }

    private void OnStatUpdated(float value)
    {
        owner?.Stats.SetBaseValue(TargetStat, value);
        owner?.Stats.CalculateStats();
    }
}
