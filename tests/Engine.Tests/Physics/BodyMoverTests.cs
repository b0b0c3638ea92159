/*
 * Drives a walking body at random speeds through a walled room in which up to two kinematic blocks
 * move, and checks after every frame that it is still inside. A sample builds its own Host first,
 * then the room, the blocks and the walker. KeepInside steers the blocks after each frame by
 * changing their velocity.
 */
using System.Numerics;
using CsCheck;

namespace Engine.Tests;

public sealed class BodyMoverTests
{
    private const float Reach = 6;
    private const float Allowed = 0.02f;

    private static readonly Gen<Vector2> Speed = Gen.Select(Gen.Float[-8, 8], Gen.Float[-8, 8], static (x, y) => new Vector2(x, y));

    /// <summary>Bodies run, jump and are pressed by moving blocks in a closed room. Nothing may press them through its walls.</summary>
    [Fact]
    public void A_body_never_leaves_a_closed_room() =>
        Gen.Select(Gen.Select(Speed, Gen.Float[-4, 4], Gen.Float[1, 5]).Array[0, 2], Gen.Select(Speed, Gen.Int[1, 40]).Array[1, 10]).Sample((blocks, runs) =>
        {
            using Host host = new();
            // The inner faces lie at x = -6 and 6 and at y = 0 and 6. The floor, for example, is
            // centred at -1 and 2 high, so its top is 0.
            World.Solid(0, -1, 2 * Reach + 4, 2);
            World.Solid(0, Reach + 1, 2 * Reach + 4, 2);
            World.Solid(-Reach - 1, 3, 2, Reach + 4);
            World.Solid(Reach + 1, 3, 2, Reach + 4);
            Body[] movers = [.. blocks.Select(static block => World.Solid(block.Item2, block.Item3, 1.5f, 1).Add(new Body { Kind = BodyKind.Kinematic, Velocity = block.Item1 }))];
            Body walker = World.Walker(0, 0.5f);

            foreach ((Vector2 speed, int frames) in runs)
            {
                walker.Velocity = speed;
                for (int i = 0; i < frames; i++)
                {
                    host.Frame();
                    foreach (Body mover in movers)
                        KeepInside(mover);

                    // Position is the feet of a 1 x 2 body, so x may reach 6 - 0.5 = 5.5 and y 6 -
                    // 2 = 4, give or take 0.02.
                    Assert.True(
                        walker.Position.X is > -Reach + 0.5f - Allowed and < Reach - 0.5f + Allowed && walker.Position.Y is > -Allowed and < Reach - 2 + Allowed,
                        $"The body is at {walker.Position}.");
                }
            }
        }, iter: 1000);

    /// <summary>A block turns back at the walls.</summary>
    private static void KeepInside(Body block)
    {
        Vector2 velocity = block.Velocity;
        // The sign is set against the position, not flipped, so a block still beyond the limit in
        // the next frame keeps heading inwards: at x = 5.1 a speed of 3 becomes -3 and stays -3.
        if (MathF.Abs(block.Position.X) > Reach - 1)
            velocity.X = -MathF.CopySign(velocity.X, block.Position.X);
        if (MathF.Abs(block.Position.Y - Reach / 2) > Reach / 2 - 0.5f)
            velocity.Y = -MathF.CopySign(velocity.Y, block.Position.Y - Reach / 2);
        block.Velocity = velocity;
    }
}
