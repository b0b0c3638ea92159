namespace Game.Battle;

/// <summary>Lets the actor face where it goes again, instead of where its last attack aimed.</summary>
public sealed class LookAheadAction : InstantAction
{
    protected override void Act() => (Actor as Character)?.SetLookDirection(0, 0);
}
