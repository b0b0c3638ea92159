using System.Numerics;
using Engine;
using Game.Battle;
using Game.Data;

namespace Game.Tests;

/// <summary>What is special about the enemies of the third world. <see cref="SkillTrialTests"/> interrupts their steps.</summary>
public sealed class World3Tests : IDisposable
{
    private readonly Duel duel = new();

    public void Dispose() => duel.Dispose();

    [Fact]
    public void Snowpuffs_hop_together_and_higher_than_the_hero()
    {
        Character first = duel.Spawn("Enemy3021", 9);
        duel.Host.Run(0.4);
        Character second = duel.Spawn("Enemy3021", -9);
        duel.Host.Run(1.2);

        duel.RunUntil(() => first.Position.Y > 2.3f, seconds: 1);
        Assert.Equal(first.Position.Y, second.Position.Y, 0.2f);
        Assert.InRange(first.Position.X, 0, 8);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Snowstack_falls_into_three_balls_with_a_fifth_of_its_health_each(bool hasAllIn)
    {
        if (hasAllIn)
            duel.Hero.BuffHandler.Cast(EBuff.AllIn, save: true);
        Character boss = duel.Spawn("Enemy3001", 6, level: 50);
        duel.RunUntil(() => boss.SkillEngine.IsBusy);
        float health = boss.GetHealthPoint();

        duel.Kill(boss);
        duel.Host.Run(0.3);

        Assert.Equal([health / 5, health / 5, health / 5], duel.Enemies.Where(enemy => !enemy.IsDead).Select(ball => ball.GetHealthPoint()));
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(2, 0)]
    public void Snowballs_are_bowled_from_afar_and_stay_on_the_floor(float heroHeight, int hits)
    {
        duel.Hero.SetPosition(new Vector2(-1, heroHeight));
        using IDisposable? hanging = heroHeight > 0 ? duel.Hero.Locks.Body.Hold() : null;

        duel.Finish(duel.Cast("Enemy3001", skill: 1, x: -4));

        Assert.Equal(hits, duel.Hits.Count);
    }

    [Fact]
    public void Tollhorn_hits_harder_only_while_he_runs_to_the_wall()
    {
        duel.Arena.AddGround(-8, 3, 1, 6);
        Character boss = duel.Cast("Enemy3002", skill: 1);
        float usual = boss.GetStatValue(StatKey.Dmg);

        duel.Finish(boss);

        Assert.Equal(usual * 1.4f, duel.Hits[0].Value, 1f);
        Assert.Equal(usual, boss.GetStatValue(StatKey.Dmg));
        Assert.InRange(boss.Position.X, -5.2f, -3.5f);
    }

    [Fact]
    public void The_ball_of_Rimejaw_rebounds_from_three_walls()
    {
        duel.Arena.AddGround(-5, 3, 1, 6);
        duel.Arena.AddGround(9, 3, 1, 6);
        duel.Cast("Enemy3003", skill: 0);
        duel.RunUntil(() => duel.InUse("BossObject/IceBall").Count > 0);
        duel.Hero.SetPosition(new Vector2(-10, 0));
        BulletSimpleDamageObject ball = duel.InUse("BossObject/IceBall")[0].Get<BulletSimpleDamageObject>();

        foreach (int direction in (int[])[1, -1, 1])
            duel.RunUntil(() => ball.IsEnabled && ball.Movement.GetDirection().X * direction > 0, seconds: 3);
        duel.RunUntil(() => !ball.IsEnabled, seconds: 3);
    }
}
