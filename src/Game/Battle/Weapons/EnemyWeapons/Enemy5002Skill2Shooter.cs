namespace Game.Battle;

/// <summary>Lobs its projectiles straight up as soon as it is triggered.</summary>
public sealed class Enemy5002Skill2Shooter : Enemy55_Thrower
{
    public Enemy5002Skill2Shooter() => EventTriggerShot = false;
}
