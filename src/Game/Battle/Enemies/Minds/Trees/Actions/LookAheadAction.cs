namespace Game.Battle;

/// <summary>Turns the actor back to where it moves, after an attack has aimed it elsewhere.</summary>
public sealed class LookAheadAction : InstantAction
{
    protected override void Act() => (Actor as Character)?.SetLookDirection(0, 0);
}
