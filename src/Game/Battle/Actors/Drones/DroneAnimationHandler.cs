/*
 * Plays the shot clip with the idle loop queued behind it, and in each fixed step leans the figure
 * towards the closest target. The swivel, parent of the figure's object, takes the left-right flip
 * while the model below it takes the tilt, so a figure without a parent is left as it is.
 */
using System.Numerics;

namespace Game.Battle;

/// <summary>Plays a drone's shot, and turns its figure towards its target.</summary>
public sealed class DroneAnimationHandler : AnimationHandler
{
    private const string Idle = "idle";
    private const string Shot = "combo_1";
    private const float SteepestTilt = 35;
    private const float TiltPerStep = 0.25f;

    /// <summary>Rapid fire does not restart the clip sooner, or it would never get past its first pose.</summary>
    private const double ShortestShot = 0.15;

    private double lastShot = double.NegativeInfinity;

    public override void SetUp(Character character)
    {
        Anim = Object.FindBelow<Figure>(withInactive: true);
        base.SetUp(character);
        SetAnimation(Idle, isLoop: true);
    }

    public override void SetShoot()
    {
        if (Clock.Now - lastShot < ShortestShot)
            return;

        lastShot = Clock.Now;
        SetAnimation(Shot);
        AddAnimation(BODY, Idle, isLoop: true);
    }

    protected override void OnFixedUpdate(float step)
    {
        if (Character == null || Anim?.Object is not { Parent: { } swivel } model)
            return;

        // Without a target the subtraction yields null, and the drone levels out along its facing.
        Vector2 direction = Character.FindClosestTarget()?.GetMidPos() - Position ?? new Vector2(Character.GetFacingDirection(), 0);
        // The absolute X measures the slope alike on both sides: a target at (-3, 4) gives 53
        // degrees, clamped to 35.
        float tilt = Math.Clamp(float.RadiansToDegrees(MathF.Atan2(direction.Y, MathF.Abs(direction.X))), -SteepestTilt, SteepestTilt);
        swivel.FacesLeft = direction.X * Character.GetFacingDirection() < 0;
        model.LocalRotation = float.Lerp(model.LocalRotation, tilt, TiltPerStep);
    }
}
