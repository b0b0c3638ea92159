using System.Numerics;
using Engine;
using Game.Battle;
using Game.Data;

namespace Game.Tests;

public sealed class TargetTests : IDisposable
{
    private readonly Arena arena = new();
    private readonly PlayerController hero;

    public TargetTests() => hero = arena.AddHero();

    public void Dispose() => arena.Dispose();

    /// <summary>Places and health of enemies; the first expected one is aimed at.</summary>
    [Theory]
    [InlineData("3:100 6:100", "3 6")]
    [InlineData("3:100 7:20", "7 3 7")]
    [InlineData("2:100 9:20", "2 9")]
    [InlineData("-4:100 3:100", "3 -4")]
    [InlineData("12:100", "")]
    [InlineData("3:9000 4:8000", "3 4")]
    public void Hero_aims_at_the_nearest_enemy_or_a_weak_one_close_by(string enemies, string expected)
    {
        foreach (string enemy in enemies.Split(' '))
            arena.AddEnemy(float.Parse(enemy.Split(':')[0]), float.Parse(enemy.Split(':')[1]));
        Assert.Equal(expected, Found());
    }

    [Fact]
    public void Enemies_behind_a_wall_are_targeted_last_and_immune_ones_never()
    {
        arena.AddEnemy(4);
        arena.AddGround(3, 1, 0.4f, 4);
        Assert.Equal("4", Found());

        arena.AddEnemy(-6);
        Assert.Equal("-6", Found());

        arena.AddEnemy(-3).Tagger.AddTag(ETag.Immune);
        arena.AddEnemy(-4).IsTrackable = false;
        Assert.Equal("-6", Found());
    }

    [Fact]
    public void Enemies_off_screen_are_not_targeted()
    {
        Character flyer = arena.AddEnemy(2);
        flyer.GetBody().GravityFactor = 0;
        flyer.SetPosition(new Vector2(2, 6));
        Assert.Equal("", Found());

        flyer.SetPosition(new Vector2(2, 4));
        Assert.Equal("2", Found());
    }

    /// <summary>The enemy is beside the hero, above, and above while the hero runs on below.</summary>
    [Theory]
    [InlineData(0.8f, 0, 0)]
    [InlineData(0.2f, 3, 0)]
    [InlineData(3, 3, 0.9)]
    public void Hero_does_not_turn_back_and_forth_near_an_enemy(float x, float y, double runs)
    {
        PlayerController gunner = arena.AddGunner();
        arena.AddGround(x, y - 0.2f, 4, 0.4f, isPlatform: y > 0);
        arena.AddEnemy(health: 10000).SetPosition(new Vector2(x, y));
        arena.Host.Run(0.7);

        int turns = 0, side = gunner.GetFacingDirection();
        for (double time = 0; time < 2; time += 0.02)
        {
            if (time < runs)
                gunner.MoveHandler!.Move(Vector2.UnitX);
            else
                gunner.MoveHandler!.Stop();

            arena.Host.Frame();
            turns += gunner.GetFacingDirection() == side ? 0 : 1;
            side = gunner.GetFacingDirection();
        }

        Assert.Equal(runs > 0 ? 1 : 0, turns);
    }

    [Fact]
    public void Shot_that_ends_at_once_does_not_leave_the_gun_busy()
    {
        Character enemy = arena.AddEnemy();
        TestGun gun = new();
        hero.WeaponHandler!.ClearPool();
        hero.WeaponHandler.LoadWeapon(gun, null);
        hero.WeaponHandler.SetUp(hero);
        int ended = 0;
        Messenger.AddListener(EventKey.OnAttack, _ => ended++);

        Assert.True(hero.AttackHandler!.Trigger(Vector2.UnitX, enemy));
        Assert.Equal((false, 1), (hero.AttackHandler.IsBusy, ended));

        arena.AddGround(hero.WeaponHandler.GetCurrentAttackPoint().Position.X + 0.15f, 1, 0.2f, 3);
        Assert.False(hero.AttackHandler.Trigger(Vector2.UnitX, enemy));
    }

    private string Found()
    {
        arena.Host.Run(0.7);
        return string.Join(' ', hero.Sensor!.FoundTargets.Select(target => MathF.Round(target.GetPosition().X)));
    }

    private sealed class TestGun : WeaponBase
    {
        public override bool CanTrigger() => true;

        public override bool Trigger(SceneObject triggerPos, SceneObject? target, Vector2 facing, ITarget? trackingTarget, Action? onEnded)
        {
            onEnded?.Invoke();
            return true;
        }
    }
}
