using System.Numerics;
using Game.Battle;
using Game.Data;

namespace Game.Tests;

public sealed class MapTests : IDisposable
{
    private readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    [Fact]
    public void A_built_map_answers_for_its_points()
    {
        arena.Host.AllowMistake("P7");
        Map map = Add(MapReader.Read("Test", "letters: q P12\n.....S.0.1.q.E..\n################"));

        Assert.Equal(new Vector2(-2.5f, 0), map.PlayerSpawnPoint.Position);
        Assert.Equal(new Vector2(3.5f, 0), map.GetPoint(ESpawnPoint.P12)!.Position);
        Assert.Equal(ESpawnPoint.P1, map.GetPoint(ESpawnPoint.P7)!.SpawnPoint);
        Assert.Equal(ESpawnPoint.P0, map.GroupNpcSpawn.GetSpawnPointNearest(new Vector2(0.5f, 0))!.SpawnPoint);
        Assert.Equal(ESpawnPoint.P0, map.GroupNpcSpawn.GetSpawnPointNearest(new Vector2(1500, 0))!.SpawnPoint);
    }

    /// <summary>The check's proof is only worth something if the real hero can make the moves that it simulates.</summary>
    [Fact]
    public void The_real_hero_follows_the_route_to_every_ledge_and_portal()
    {
        PlayerController hero = arena.AddHero();
        foreach (string name in MapFiles.Names)
        {
            MapLayout layout = MapFiles.Get(name);
            Map map = Add(layout with { Objects = [.. layout.Objects.Where(placed => placed.Kind == ERoomObject.JumpPad)] });
            hero.SetPosition(map.PlayerSpawnPoint.Position);
            foreach (MapCell goal in layout.Points.Where(point => point.Id is >= ESpawnPoint.P7 and <= ESpawnPoint.P9).Select(point => point.Cell).Append(layout.Portal))
            {
                foreach (Leg leg in map.Routes.Find(hero.Position, layout.FootOf(goal))!)
                    Assert.True(Follow(hero.MoveHandler!, leg), $"{name}: {leg} ends at {hero.Position}");
            }

            map.Object.Destroy();
        }
    }

    private static Map Add(MapLayout layout) => Scenes.Current.Add(MapBuilder.Build(layout)).Get<Map>();

    private bool Follow(MoveHandler mover, Leg leg)
    {
        bool jumpsAgain = leg.Kind is ELeg.DoubleJump or ELeg.PadJump;
        if (leg.Kind is not (ELeg.Pad or ELeg.PadJump))
            arena.Host.Run(0.3);
        if (leg.Kind is ELeg.Jump or ELeg.DoubleJump)
            mover.Jump();
        if (leg.Kind == ELeg.Drop)
            mover.Descend();

        return arena.Host.RunUntil(() =>
        {
            Vector2 offset = leg.To - mover.Position;
            mover.Move(new Vector2(MathF.Abs(offset.X) > 0.1f ? MathF.Sign(offset.X) : 0, 0));
            if (jumpsAgain && !mover.IsGrounded && mover.Body.Velocity.Y <= 0 && mover.Position.Y > leg.From.Y + 0.1f)
            {
                jumpsAgain = false;
                mover.Jump();
            }

            bool isLaunched = mover.Body.Velocity.Y > 25 && offset.Length() < 1.5f && leg.Kind is not (ELeg.Pad or ELeg.PadJump);
            return isLaunched || (MathF.Abs(offset.X) <= 0.1f && MathF.Abs(offset.Y) < 0.1f && mover.IsGrounded);
        }, 4);
    }
}
