namespace Game.Battle;

/// <summary>Lodehulk: sends a spark after the hero. It does no damage: it only shows that the hero is the target.</summary>
public sealed class BG_MetalSkill2 : AnimatedAttackTask
{
    private static readonly ShotPoint FirePoint = "heart";

    private readonly SkillBullet spark = new(GuildBossShots.Spark, "Skill2_") { BulletDmg = 0, BulletChaseLevel = new("[{0}]Skill2_BulletChase") };

    public BG_MetalSkill2() => TrackAnimation = 3;

    protected override void OnAttack() => spark.Release(Caster, FirePoint.On(Caster), GetAngleToTarget(Caster.GetMidPos()));
}
