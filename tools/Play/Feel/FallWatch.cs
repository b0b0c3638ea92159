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

    private readonly List<float> viewBottoms = [];

    public int Steps { get; private set; }

    /// <summary>The steps in which the landing place lay below the view.</summary>
    public int BlindSteps { get; private set; }

    /// <summary>The steps in which it lay at the lower edge.</summary>
    public int EdgeSteps { get; private set; }

    public void Watch(ActorBase hero)
    {
        if (hero is not { IsDead: false, IsEnabled: true, MoveHandler: { } mover })
        {
            viewBottoms.Clear();
            return;
        }

        Body body = mover.Body;
        if (!body.IsGrounded && !mover.IsClimbing && body.Velocity.Y < 0)
        {
            viewBottoms.Add(Camera.Main.DrawnArea.Bottom);
            return;
        }

        if (body.IsGrounded)
            Count(hero.Position.Y);
        viewBottoms.Clear();
    }

    private void Count(float landing)
    {
        Steps += viewBottoms.Count;
        BlindSteps += viewBottoms.Count(bottom => landing < bottom);
        EdgeSteps += viewBottoms.Count(bottom => landing >= bottom && landing < bottom + Edge);
    }
}
