namespace Game.Data;

/// <summary>Tags of an actor, for rules that treat kinds of actors differently.</summary>
public enum ETag
{
    Player = 0,
    Enemy = 1,
    EnemyFly = 2,
    Elite = 3,
    Boss = 4,
    EnemyGround = 5,
    Drone = 6,
    MiniBoss = 7,
    Object = 8,
    Immune = 9,
    Stun = 10,
    Melee = 11,
    Range = 12,
    Tower = 13,
    Shadow = 14,
    Guild = 15,
}
