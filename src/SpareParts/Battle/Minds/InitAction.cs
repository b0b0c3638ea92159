namespace Game.Battle;

/// <summary>Makes the tree's own actor the acting one.</summary>
public sealed class InitAction : InstantAction
{
    protected override void Act() => SharedActor.Value = Object.Find<ActorBase>() ?? SharedActor.Value;
}
