using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The ordinary enemies of the reef. Each makes it matter from where the hero fires, and at whom.</summary>
internal static class World6Enemies
{
    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Enemy6021", () => Clampguard().Build());
        templates.Add("Enemy/Enemy19", () => Spinepuff().Build());
        templates.Add("Enemy/Enemy6023", () => Nursejelly().Build());
        templates.Add("Enemy/Enemy60", () => Hermitage().Build());
        BattleEffects.Add(templates, ShieldedEnemy.BlockEffect, () => BattleEffects.Splash(ElementShades.Frost), "Reef/Block");
    }

    /// <summary>Walks behind its shell and is slow to turn, so a jump over it opens its back.</summary>
    private static EnemyTemplate Clampguard() => EnemyFamilies.Walker(new("Clampguard", 1.25f, 1.1f) { Top = 1.45f }) with
    {
        Actor = new ShieldedEnemy { SoundData = EnemySounds.Ordinary },
    };

    /// <summary>Puffs up and fires one spine. It answers a hit with another, so it is a poor first target.</summary>
    private static EnemyTemplate Spinepuff() => EnemyFamilies.Shooter(
        new("Spinepuff", 1.15f, 1.25f) { Top = 1.55f, Muzzle = new(0.5f, 0.65f) },
        new AttackWarning("muzzle") { StrikeSound = "Reef/Spine" },
        new ActorLookAtTargetTask(),
        new Enemy19SkillTask { Bullet = new(World6Shots.Spine), VFX_Name = "VFX_Enemy_Muzzle" }) with
    {
        Behaviours = [new TriggerWeaponWhenGetHit { WeaponBase = AnsweringSpine(), CoolDown = new("[{0}]AnswerPause"), AimsAtTarget = true }],
    };

    private static EnemyRangeShooter AnsweringSpine() => new()
    {
        FireRate = -1,
        EventTriggerShot = false,
        BulletVelocityConfig = new("[{0}]BulletVelocity"),
        ShootPatterns = [new Spread_ShootPattern()],
        BulletRefs = [World6Shots.WeaponSpine],
    };

    /// <summary>Hurts nobody, but heals all enemies from the back row.</summary>
    private static EnemyTemplate Nursejelly() => EnemyFamilies.Flyer(
        new("Nursejelly", 1.1f, 1) { Top = 1.45f },
        new AttackWarning() { StrikeSound = "" },
        new ActorSetAnimationTask("attack/combo_1_1") { AnimationCompleteToCompleteTask = true },
        new ActorHealAllyTask
        {
            TargetType = ECharacterType.Enemy,
            HealRate = new("[{0}]HealRate"),
            HealTime = new("[{0}]HealTime"),
            Meanwhile = [new ActorSetAnimationTask("heal") { IsLoop = true }, new PlaySoundTask("Reef/Heal")],
        },
        new ActorSetAnimationTask("idle") { IsLoop = true });

    /// <summary>Foams, then blows a wall of bubbles with one gap.</summary>
    private static EnemyTemplate Hermitage() => EnemyFamilies.Strong(
        new("Hermitage", 1.4f, 1.5f) { FigureScale = 0.85f, Top = 1.95f, Muzzle = new(0.7f, 0.65f) },
        new AttackWarning("foam") { StrikeSound = "Reef/Bubbles" },
        new ActorLookAtTargetTask(),
        new Enemy60SkillTask { Bullet = new(World6Shots.Bubble), PatternTemplate = World6Shots.BubbleWall });
}
