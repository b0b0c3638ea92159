using System.Numerics;
using Game.Battle;

namespace Game.Tests;

public sealed class SpiderNetTests
{
    [Fact]
    public void The_last_net_holds_the_hero_until_it_is_left_or_goes()
    {
        using Arena arena = new();
        PlayerController hero = arena.AddHero();
        MoveHandler mover = hero.MoveHandler!;
        float speed = mover.MoveSpeed;
        SceneObject[] nets = [Net(1.5f), Net(2.5f), Net(6)];

        mover.Move(Vector2.UnitX);
        Assert.True(arena.Host.RunUntil(() => hero.Position.X > 2.6f, atMost: 3));
        Assert.Equal(speed * 0.45f, mover.MoveSpeed, 0.001f);

        Assert.True(arena.Host.RunUntil(() => hero.Position.X > 4, atMost: 3));
        Assert.Equal((speed, 0), (mover.MoveSpeed, mover.BonusDrag));

        Assert.True(arena.Host.RunUntil(() => mover.BonusDrag > 0, atMost: 3));
        nets[2].Destroy();
        Assert.Equal((speed, 0), (mover.MoveSpeed, mover.BonusDrag));

        SceneObject Net(float x)
        {
            SceneObject net = arena.Host.Templates.Create(RoomObject.AddressOf(ERoomObject.SpiderNet));
            net.LocalPosition = new Vector2(x, 0);
            return Scenes.Current.Add(net);
        }
    }
}
