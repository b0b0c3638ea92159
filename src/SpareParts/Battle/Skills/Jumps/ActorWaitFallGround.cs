namespace Game.Battle;

/// <summary>Waits for the caster to land after a jump or a fall.</summary>
public sealed class ActorWaitFallGround : CheckActorOnGround;
