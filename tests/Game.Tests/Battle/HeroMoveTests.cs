using System.Numerics;
using Engine;
using Game.Battle;

namespace Game.Tests;

public sealed class HeroMoveTests(ITestOutputHelper output)
{
    [Fact]
    public void Probe()
    {
        using Arena arena = new();
        PlayerController hero = arena.AddHero();
        MoveHandler move = hero.MoveHandler!;
        output.WriteLine($"{hero.Position} {move.IsGrounded} speed {move.MoveSpeed} jump {move.JumpForce} {move.MaxJump}");
        foreach (float hold in new[] { 0.04f, 0.06f, 0.1f, 1f })
        {
            move.Move(Vector2.UnitX, 1);
            arena.Host.Run(0.2);
            float x = hero.Position.X, top = 0; int steps = 0, up = 0;
            move.Jump();
            do
            {
                arena.Host.Frame();
                steps++;
                if (steps * 0.02f >= hold && steps * 0.02f < hold + 0.02f) move.ReleaseJump();
                if (hero.Position.Y > top) { top = hero.Position.Y; up = steps; }
            }
            while (!move.IsGrounded && steps < 200);
            output.WriteLine($"hold {hold}: {top:0.00} high, {up * 0.02} up, {steps * 0.02} long, {hero.Position.X - x:0.00} wide");
            move.Stop();
            arena.Host.Run(0.5);
        }
    }
}
