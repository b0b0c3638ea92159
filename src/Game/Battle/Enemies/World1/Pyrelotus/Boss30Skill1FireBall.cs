namespace Game.Battle;

/// <summary>Pyrelotus: a fireball, which hurts only with the explosion at its first contact.</summary>
public sealed class Boss30Skill1FireBall : BombObject;
