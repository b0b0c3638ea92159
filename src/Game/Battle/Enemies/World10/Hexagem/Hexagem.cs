/*
 * Builds the boss from three skills and registers what they place: the star's carrier, its shards,
 * the curse and two effects. Skills and objects refer to these by address, so Register and the
 * skill must use the same constant. In the fight, StarOfShardsTask places a carrier and hands it
 * shards, while Boss10001Skill2Task places a curse that takes health through the hero's
 * CursedHealth.
 */
using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The boss of stage 10, a witch in a split geode. She sends a star of shards and a fan that rebounds, and curses the hero's health.</summary>
internal static class Hexagem
{
    private const string Star = "BossObject/ShardStar";
    private const string StarShard = "BossObject/StarShard";
    private const string Curse = "BossObject/Curse";
    private const string CurseEffect = "VFX_Prism_Curse";
    private const string BreakEffect = "VFX_Prism_StarBreak";
    private const string MuzzleEffect = "VFX_Enemy_Muzzle";

    /// <summary>Long enough for a star to cross the room.</summary>
    private const float StarSeconds = 6;

    /// <summary>
    /// A fixed point of the world. The curse reaches the hero from there at any distance, because
    /// its Play asks for the main actor and needs no collision.
    /// </summary>
    private static readonly Vector2 CursePlace = new(0, 5.8f);
    private static readonly EnemyBody Body = new("Hexagem", 2.4f, 2.8f) { Top = 4.9f, Muzzle = new(0.3f, 1.4f) };

    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Enemy10001", Create);
        // The carrier ignores the hero's hit box, so only its shards can hurt. It also ends after
        // StarSeconds, or one second after its last shard is gone, and takes any remaining shards
        // with it.
        templates.Add(Star, Carrier, isReused: true);
        // The shard's mover has to be an AutoMoveToLocalPosition, because AddBullet fetches that
        // component to set the shard's corner.
        templates.Add(StarShard, Shard, isReused: true);
        templates.Add(Curse, Sigil, isReused: true);
        BattleEffects.Add(templates, BreakEffect, () => BattleEffects.Splash(ElementShades.Enemy), "Prism/Shatter");
        BattleEffects.Add(templates, CurseEffect, CurseStrike, "Hexagem/Curse");
    }

    private static SceneObject Create() => (EnemyFamilies.Boss(Body, StarOfShards(), Fan(), Hex()) with
    {
        Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Hexagem/Voice") },
        Children = [new SceneObject("Impacts") { Components = [new BossImpacts("curse", "staff")] }],
    }).Build();

    /// <summary>
    /// With 5 points, for example, the task spawns 10 shards 36 degrees apart, alternating between
    /// the full radius and 0.45 of it.
    /// </summary>
    private static BossSkill StarOfShards() => new(0, "Star", new StarOfShardsTask
    {
        CarrierTemplate = Star,
        Bullet = BossObjects.Bullet(StarShard, "Star_"),
        Pos = "staff/muzzle",
        VFX_Name = MuzzleEffect,
        Meanwhile = [new PlaySoundTask("Hexagem/Star")],
    });

    private static BossSkill Fan() => new(1, "Fan", new SkillTaskShotBulletAmount
    {
        AnimationSkill = "fan",
        TrackAnimation = 0,
        Bullet = BossObjects.Bullet(World10Shots.Glint, "Fan_"),
        AmountBullet = new("[{0}]Fan_EachSide"),
        Angle = new("[{0}]Fan_Angle"),
        VFX_Name = MuzzleEffect,
        Meanwhile = [new PlaySoundTask("Hexagem/Fan")],
    });

    /// <summary>
    /// The name is part of a configuration key: the skill reads its later cooldowns from
    /// "[{0}]Curse_LaterCooldown", so a new name needs a new row.
    /// </summary>
    private static Boss10001MultiTaskSkill2 Hex() => new(2, "Curse", new Boss10001Skill2Task
    {
        AnimationSkill = "curse",
        WeakenedCurseTemplate = Curse,
        PositionCurse = CursePlace,
        Meanwhile = [new PlaySoundTask("Hexagem/Chant")],
    });

    /// <summary>The star breaks as a whole when its centre meets the ground.</summary>
    private static SceneObject Carrier() => new()
    {
        Layer = LayerId.EnemyProjectile,
        Components =
        [
            new Enemy10001BulletCircle(),
            new AutoMoveObjectDirect(),
            new AutoRotateObject(),
            new CircleCollider(0.1f) { IsTrigger = true },
            new InvokeHitByTrigger { VFX_IMPACT = BreakEffect, IgnoreLayerMask = Layers.HeroHitBox },
            new AutoDestroyObject { IsAutoDestroy = true, TimeDestroy = StarSeconds },
        ],
    };

    /// <summary>The floor does not break it, so that the star keeps its shape.</summary>
    private static SceneObject Shard() =>
        EnemyShots.Shot(new BulletSimpleDamageObject(), new AutoMoveToLocalPosition(), World10Shots.Picture("shard"), passesWalls: true);

    /// <summary>It hangs behind the fight, because it hurts nobody.</summary>
    private static SceneObject Sigil()
    {
        SceneObject[] pictures = [EnemyShots.Spinning("world10-shots/curse.ring", 30), World10Shots.Picture("curse.eye")];
        foreach (SceneObject picture in pictures)
            picture.Get<SpriteGraphic>().DrawLayer = DrawLayers.Pickups;

        // AutoDestroyObject gets no time here, but it must be present: the curse's Play fetches it
        // and sets the duration from configuration.
        return new SceneObject { Components = [new TheWeakenedCurseObject { VFXCurse = CurseEffect }, new AutoDestroyObject()], Children = pictures };
    }

    /// <summary>
    /// Shares its shades with CurseGraphic, so the strike matches the glow that stays on the hero.
    /// </summary>
    private static Particles CurseStrike() => BattleEffects.Show(CurseGraphic.Violet, false,
        EffectLayers.Glow(4, 0.5f, 0.8f, Shade.Base),
        EffectLayers.Ring(3.4f, 0.4f, Shade.Base),
        EffectLayers.Sparks(12, (4, 8), 0.5f));
}
