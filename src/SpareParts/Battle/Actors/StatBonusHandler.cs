/*
 * Holds bonuses as plain settable values, and Clear returns each of them to the value it starts
 * with.
 */
namespace Game.Battle;

/// <summary>Bonuses that are collected before they are applied.</summary>
public sealed class StatBonusHandler
{
    public int BonusAttack { get; set; }
    public int BonusHealth { get; set; }
    public float BonusFireRate { get; set; }
    public float BonusBulletVelocity { get; set; }
    public float BonusSpeed { get; set; }
    public float BonusReloadSpeed { get; set; }
    public float DamageMultiply { get; set; } = 1;

    public void Clear()
    {
        BonusAttack = BonusHealth = 0;
        BonusFireRate = BonusBulletVelocity = BonusSpeed = BonusReloadSpeed = 0;
        // Back to 1, unlike the sums above, since a multiplier of 0 would wipe out what it
        // multiplies.
        DamageMultiply = 1;
    }
}
