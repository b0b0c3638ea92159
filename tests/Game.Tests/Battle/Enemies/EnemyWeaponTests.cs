using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;

namespace Game.Tests;

public sealed class EnemyWeaponTests : IDisposable
{
    private static readonly Dictionary<string, Func<EnemyWeapon>> Weapons = new()
    {
        ["shooter"] = () => new EnemyRangeShooter { FireRate = 1, ShootPatterns = [Volley()], BulletRefs = [EnemyShots.WeaponBall] },
        ["thrower"] = () => new EnemyRangeThrower { FireRate = 1, ShootPatterns = [Volley()], BulletRefs = [EnemyShots.WeaponBall] },
        ["dropper"] = () => new EnemyDropper { FireRate = 1, ShootPatterns = [Volley()], BulletRefs = [EnemyShots.WeaponBall] },
        ["summoner"] = () => new EnemyProjectileSummoner { FireRate = 1 },
        ["55"] = () => new Enemy55_Thrower { FireRate = 1, Gravity = 1, ShootPatterns = [Volley()], BulletRefs = [EnemyShots.WeaponBall] },
        ["5002"] = () => new Enemy5002Skill2Shooter { FireRate = 1, Gravity = 1, ShootPatterns = [Volley()], BulletRefs = [EnemyShots.WeaponBall] },
        ["5003"] = () => Spirals(200, EnemyShots.WeaponBall),
    };

    private readonly Duel duel = new();
    private int bullets;
    private int ends;

    public EnemyWeaponTests()
    {
        Messenger.AddListener(EventKey.PreFire, (_, _, _) => bullets++);
        Messenger.AddListener(EventKey.OnAttack, _ => ends++);
    }

    public void Dispose() => duel.Dispose();

    [Theory]
    [InlineData("shooter", 0, 2)]
    [InlineData("thrower", 0, 2)]
    [InlineData("dropper", 0, 2)]
    [InlineData("summoner", 0, 0)]
    [InlineData("55", 0, 2)]
    [InlineData("5002", 2, 2)]
    [InlineData("5003", 0, 2)]
    public void A_weapon_fires_one_volley_at_the_event_and_ends_once(string kind, int beforeEvent, int all)
    {
        AttackHandler attack = Arm(Weapons[kind]()).AttackHandler!;
        Assert.True(attack.Trigger());
        Assert.False(duel.Host.RunUntil(attack.Trigger, 0.4));
        Assert.Equal(beforeEvent, bullets);

        duel.Host.Run(2);
        Assert.Equal((all, 1, false), (bullets, ends, attack.IsBusy));
        Assert.True(attack.Trigger());
    }

    [Theory]
    [InlineData("shooter")]
    [InlineData("thrower")]
    [InlineData("summoner")]
    public void An_attack_whose_animation_is_replaced_ends_and_does_not_fire_in_the_next_one(string kind)
    {
        Character enemy = Arm(Weapons[kind]());
        enemy.AttackHandler!.Trigger();
        duel.Host.Run(0.2);
        enemy.AnimationHandler!.SetAnimation(1, "attack/combo_1_3");

        duel.Host.Run(2);
        Assert.Equal((0, 1, false), (bullets, ends, enemy.AttackHandler.IsBusy));
    }

    [Fact]
    public void An_animation_without_the_event_gives_the_attack_up_with_one_warning()
    {
        Character enemy = duel.Spawn(Holding(Weapons["shooter"]()) with { Animation = new() { AttackAnim = "attack/combo_1_1" } }, 6);
        duel.Host.Run(0.2);
        enemy.AttackHandler!.Active();
        duel.Host.Run(4);

        Assert.True(ends >= 2 && bullets == 0);
        Assert.Contains(enemy.Object.Name, Assert.Single(duel.Host.Log.Lines, line => line.Level == LogLevel.Warning).Text);
    }

    [Theory]
    [InlineData(4, 4, 55)]
    [InlineData(4, 1, 45)]
    [InlineData(0, 3, 86)]
    [InlineData(-2, -5, 45)]
    public void A_thrower_aims_steeper_than_the_targets_elevation(float x, float y, float angle) =>
        Assert.Equal(angle, new EnemyRangeThrower().LaunchAngle(new Vector2(x, y)), 0.01);

    [Fact]
    public void A_spiral_shooter_turns_only_its_own_bullets()
    {
        duel.Host.Templates.Add("Test/Spiral", () => new SceneObject { Components = [new SmallBullet(), new BulletMoveSpiralHandler()] }, isReused: true);
        Character[] enemies = [Arm(Spirals(200, "Test/Spiral")), Arm(Spirals(500, "Test/Spiral"))];
        Assert.All(enemies, enemy => Assert.True(enemy.AttackHandler!.Trigger()));
        duel.Host.Run(1);

        Assert.Equal([200, 200, 500, 500], duel.InUse("Test/Spiral").Select(bullet => bullet.Get<BulletMoveSpiralHandler>().TargetRotation).Order());
    }

    [Theory]
    [InlineData(3.2f, 1)]
    [InlineData(3.5f, 0)]
    public void A_close_attack_reaches_twice_its_range(float x, int hits)
    {
        Character enemy = Arm(new EnemyCloseAttack { Range = 1.5f, FireRate = 1 }, x);

        Assert.True(enemy.AttackHandler!.Trigger(-Vector2.UnitX, duel.Hero));
        Assert.Equal((hits, 1), (duel.Hits.Count, ends));
    }

    [Fact]
    public void A_weapon_that_answers_hits_keeps_a_cooldown_for_each_enemy()
    {
        Character Spiky() => duel.Spawn(Holding(null) with { Behaviours = [new TriggerWeaponWhenGetHit { WeaponBase = Weapons["5002"](), CoolDown = 1 }] }, 8);
        Character[] enemies = [Spiky(), Spiky()];
        for (int i = 0; i < 4; i++)
        {
            duel.Host.Run(0.4);
            Assert.All(enemies, enemy => Assert.True(enemy.GetHit(new DamageSource(duel.Hero, enemy, 1, duel.Hero), duel.Hero)));
        }

        Assert.Equal(4, bullets);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_body_hurts_the_hero_again_while_the_contact_lasts(bool pushes)
    {
        duel.Hero.Locks.Movement.Hold();
        SceneObject body = new()
        {
            Layer = LayerId.EnemyProjectile,
            Components = [new ActorBodyAttack(), new InvokeHitByTrigger { VFX_IMPACT = "", PassesWalls = true }, new BoxCollider(1, 2) { IsTrigger = true }],
        };
        Character enemy = duel.Spawn(pushes ? Holding(null) : Holding(null) with { Contact = null, Children = [body] }, 0.5f);

        duel.Host.Run(1.2);
        duel.Kill(enemy);
        duel.Host.Run(1);
        Assert.Equal([10, 10], duel.Hits.Select(hit => hit.Value));
    }

    private static Spread_ShootPattern Volley() => new() { Loop = 2, LoopSpacing = 0.3f };

    private static Enemy5003_Skill1_Shooter Spirals(int turn, string bullet) =>
        new() { FireRate = 1, MinRotation = turn, MaxRotation = turn, RotateSpeed = 90, ShootPatterns = [Volley()], BulletRefs = [bullet] };

    private static EnemyTemplate Holding(WeaponBase? weapon) =>
        new(new EnemyBody("Logback", 1.1f, 1.2f), new BehaviourTree(new CheckDeadDecision())) { Weapon = weapon };

    private Character Arm(WeaponBase weapon, float x = 6)
    {
        Character enemy = duel.Spawn(Holding(weapon), x);
        duel.Host.Run(0.2);
        return enemy;
    }
}
