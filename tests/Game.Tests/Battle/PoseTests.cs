using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Visuals;

namespace Game.Tests;

public sealed class PoseTests : IDisposable
{
    private readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    [Theory]
    [InlineData(0, "jump/start")]
    [InlineData(1, "jump/up")]
    [InlineData(2, "jump/highest")]
    [InlineData(3, "jump/down")]
    [InlineData(4, "jump/grounding")]
    public void Each_phase_of_a_boss_leap_plays_its_animation(int part, string pose)
    {
        AnimationHandler boss = Show("Elderknot", new Boss10AnimationHandler());
        boss.SetJump(part);
        Assert.Equal(pose, boss.Anim!.Current(0)!.Name);
    }

    [Fact]
    public void Two_part_attack_loops_until_its_track_is_cleared()
    {
        AnimationHandler enemy = Show("Roothorn", new Enemy5AnimationHandler());
        enemy.SetShoot();
        arena.Host.Run(5);
        Assert.Equal("attack/combo_1_2", enemy.Anim!.Current(1)!.Name);

        enemy.ClearTrack(1);
        Assert.Null(enemy.Anim.Current(1));
    }

    [Theory]
    [InlineData(-1.8f, 1)]
    [InlineData(-1.8f, -1)]
    [InlineData(0, 1)]
    [InlineData(1.9f, -1)]
    public void Hero_who_dies_at_an_edge_lies_on_the_ledge(float x, int facing)
    {
        arena.AddGround(0, 2.5f, 4, 1);
        PlayerController hero = arena.AddHero();
        hero.SetPosition(new Vector2(x, 3));
        hero.SetFacing(facing);
        arena.Host.Run(0.2);

        hero.Dead();
        arena.Host.Run(1.5);

        Assert.Equal(3, hero.Position.Y, 0.1f);
        Assert.InRange(hero.Position.X - hero.GetFacingDirection() * 1.5f, -2, 2);
    }

    private AnimationHandler Show(string figure, AnimationHandler handler)
    {
        Character actor = arena.AddEnemy();
        foreach (SceneObject model in actor.Object.Children.Where(child => child.Name == "Model").ToArray())
            model.Destroy();
        arena.Host.Frame();
        actor.Object.Add(new SceneObject { Components = [Figures.Create(figure)] });
        actor.Object.Add(handler).SetUp(actor);
        return handler;
    }
}
