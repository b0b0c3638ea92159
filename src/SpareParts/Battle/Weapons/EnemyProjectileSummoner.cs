namespace Game.Battle;

/// <summary>Plays the attack's animation and start sound for a skill that places the projectiles itself.</summary>
public sealed class EnemyProjectileSummoner : EnemyWeapon
{
    protected override Task TriggerPattern(EnemyAttack attack) => Task.CompletedTask;
}
