namespace Game.Battle;

/// <summary>A fireball, which hurts only with the explosion at its first contact.</summary>
public sealed class Boss30Skill1FireBall : BombObject;
