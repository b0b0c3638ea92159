using Game.Data;

namespace Game.Battle;

/// <summary>The cards that add an attack, each with its weapon and its configuration rows.</summary>
internal static class WeaponCards
{
    public static void Register(Templates templates)
    {
        templates.AddBuff(EBuff.RocketLauncher, () => [Rocket()]);
        templates.AddBuff(EBuff.IceBullet, () => [Lance()]);
        templates.AddBuff(EBuff.KnockbackBullet, () => [Ball()]);
        templates.AddBuff(EBuff.ElectricBullet, () => [Spark()]);
        templates.AddBuff(EBuff.IceMeteor, () => [IceRain()]);
        templates.AddBuff(EBuff.ElectricMeteor, () => [Thunderstorm()]);
        templates.AddBuff(EBuff.Flamethrower, () => [new FlamethrowerBuff()]);
        templates.AddBuff(EBuff.IceShadow, () => [new IceShadowBuff { CoolDown = new("Buff_IceShadow_CoolDown", 5) }]);
    }

    private static BulletBuff Rocket() => new()
    {
        TriggerCount = new("Buff_RocketLauncher_TriggerCount", 6),
        Weapon = Gun(CardBullets.Rocket, "Card/Rocket", speed: 12, new("Buff_RocketLauncher_FireRate", 0.4f), new("Buff_RocketLauncher_DamageMultiplier", 0.5f)),
    };

    private static IceBulletBuff Lance() => new()
    {
        TriggerCount = new("Buff_IceBullet_TriggerCount", 5),
        Weapon = Gun(CardBullets.Lance, "Card/Lance", speed: 19, new("Buff_IceBullet_FireRate", 0.5f), new("Buff_IceBullet_DamageMultiplier", 0.3f)),
    };

    private static KnockBackBulletBuff Ball() => new()
    {
        TriggerCount = new("Buff_KnockbackBullet_TriggerCount", 7),
        Weapon = Gun(CardBullets.Ball, "Card/Ball", speed: 14, new("Buff_KnockbackBullet_FireRate", 0.45f), new("Buff_KnockbackBullet_DamageMultiplier", 0.4f)),
        FiresFromMuzzle = true,
    };

    private static ElectricBulletBuff Spark() => new()
    {
        TriggerCount = new("Buff_ElectricBullet_TriggerCount", 4),
        Weapon = Gun(CardBullets.Spark, "Card/Spark", speed: 16, new("Buff_ElectricBullet_FireRate", 0.55f), new("Buff_ElectricBullet_DamageMultiplier", 0.1f)),
    };

    private static IceMeteorBuff IceRain() => new()
    {
        Shooter = SkyShooter.Address,
        CoolDown = new("Buff_IceMeteor_CoolDown", 3),
        DamageMultiplier = new("Buff_IceMeteor_DamageMultiplier", -0.2f),
    };

    private static IceMeteorBuff Thunderstorm() => new()
    {
        Shooter = SkyShooter.StormAddress,
        CoolDown = new("Buff_ElectricMeteor_CoolDown", 4),
        DamageMultiplier = new("Buff_ElectricMeteor_DamageMultiplier", -0.3f),
    };

    private static GunBase Gun(string bullet, string sound, float speed, ValueConfigSearch fireRate, ValueConfigSearch damage) => new()
    {
        BulletRef = bullet,
        FireSFXs = [sound],
        SoundVolume = 0.7f,
        MuzzleEffect = "",
        BulletVelocity = speed,
        FireRate = fireRate.FloatValue,
        DamageMultiplier = damage,
        ShootPatterns = [new Spread_ShootPattern()],
    };
}
