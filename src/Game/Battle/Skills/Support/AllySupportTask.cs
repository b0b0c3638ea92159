namespace Game.Battle;

/// <summary>A step that helps all actors of some kinds for a while. Slow motion does not stretch it.</summary>
public abstract class AllySupportTask : SkillTask
{
    public required ECharacterType TargetType { get; init; }

    public override TimeKind Time => TimeKind.Clock;

    /// <summary>The actors that are in the scene now; actors that arrive later get nothing.</summary>
    protected List<ActorBase> FindTargets() =>
        Scenes.Current.FindAllBelow<ActorBase>().FindAll(actor => (actor.GetCharacterType() & TargetType) != 0);
}
