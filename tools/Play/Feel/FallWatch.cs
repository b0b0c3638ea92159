using Game.Battle;

namespace Play;

/// <summary>
/// Measures how much of the time in which a hero falls the player sees where it will land. Call <see cref="Watch"/> after
/// each frame.
/// </summary>
public sealed class FallWatch
{
    /// <summary>With less of the ground in view than this, the landing place counts as being at the very edge.</summary>
    private const float Edge = 0.5f;

    /// <summary>The hero's height as drawn.</summary>
    private const float Height = 1.95f;

    private readonly List<(float Head, Bounds View)> fall = [];

    /// <summary>The steps of falling, without those in which the fall was deeper than the view is high.</summary>
    public int Steps { get; private set; }

    /// <summary>The steps in which the landing place lay below the view.</summary>
    public int BlindSteps { get; private set; }

    /// <summary>The steps in which it lay at the lower edge.</summary>
    public int EdgeSteps { get; private set; }

    public void Watch(ActorBase hero)
    {
        if (hero is not { IsDead: false, IsEnabled: true, MoveHandler: { } mover })
        {
            fall.Clear();
            return;
        }

        Body body = mover.Body;
        if (!body.IsGrounded && !mover.IsClimbing && body.Velocity.Y < 0)
        {
            fall.Add((hero.Position.Y + Height, Camera.Main.DrawnArea));
            return;
        }

        if (body.IsGrounded)
            Count(hero.Position.Y);
        fall.Clear();
    }

    private void Count(float landing)
    {
        foreach ((float head, Bounds view) in fall)
        {
            if (head - landing > view.Size.Y)
                continue;

            Steps++;
            BlindSteps += landing < view.Bottom ? 1 : 0;
            EdgeSteps += landing >= view.Bottom && landing < view.Bottom + Edge ? 1 : 0;
        }
    }
}
