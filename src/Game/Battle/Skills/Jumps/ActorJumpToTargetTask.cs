using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Leaps in a high arc onto the ground below a destination, which an earlier step sets.</summary>
public sealed class ActorJumpToTargetTask : SkillTask
{
    /// <summary>Added to the height of the caster's middle to give the height of the arc.</summary>
    private const float ExtraHeight = 7;

    private const float GroundProbe = 1000;

    /// <summary>The ground is looked for from this far above the destination, which may lie exactly on it.</summary>
    private const float ProbeLift = 0.1f;

    /// <summary>Seconds.</summary>
    public required ValueConfigSearch DurationJump { get; init; }

    /// <summary>The height of the arc, for a lower hop; null leaps above the view.</summary>
    public float? Height { get; init; }

    /// <summary>Loops while the caster rises.</summary>
    public string AnimationInHighest { get; init; } = "jump/highest";

    public string AnimationFalling { get; init; } = "jump/down";

    /// <summary>The share of the arc over the share of the time.</summary>
    public Curve JumpCurve { get; init; } = Curve.Straight((0, 0), (1, 1));

    public int LayerDetectGround { get; init; } = Layers.Solid;

    /// <summary>Turns to the hero first.</summary>
    public bool IsControlByOther { get; init; }

    /// <summary>Where the caster lands. Until it is set, the caster leaps on the spot.</summary>
    public Vector2? Dest { get; private set; }

    public void SetPos(Vector2 destination) => Dest = destination;

    public override void Check(SkillCheck check)
    {
        check.Animation(AnimationInHighest);
        check.Animation(AnimationFalling);
    }

    protected override async Task Act()
    {
        ActorBase caster = Caster;
        Vector2 destination = OnGround(Dest ?? caster.GetPosition());
        Dest = destination;
        if (IsControlByOther)
            caster.SetFacing(MainActor);
        caster.SetFacing(destination.X - caster.GetPosition().X);
        Play(AnimationInHighest, isLoop: true);
        Mover.ClearBoostVelocity();

        using IDisposable body = caster.Locks.Body.Hold();
        try
        {
            await Leap(caster.GetTransform(), destination, Height ?? caster.GetMidPos().Y + ExtraHeight);
        }
        finally
        {
            // The arc passes through ceilings. A caster that is stopped in one, or above it, could not fall back into the room.
            Vector2 landing = destination + Vector2.UnitY * ProbeLift;
            if (Physics.Ray(landing, caster.GetMidPos() - landing, Layers.Ground) != null)
                caster.SetPosition(destination);
        }
    }

    private Vector2 OnGround(Vector2 place) =>
        Physics.Ray(place + Vector2.UnitY * ProbeLift, -Vector2.UnitY * GroundProbe, LayerDetectGround) is { Distance: > 0 } ground
            ? ground.Point
            : place;

    private async Task Leap(SceneObject leaper, Vector2 destination, float height)
    {
        Vector2 start = leaper.Position;
        float seconds = DurationJump.For(Caster);
        bool isFalling = false;
        for (float time = 0; time < seconds;)
        {
            await NextStep();
            time += GameTime.Delta;
            float share = JumpCurve.At(MathF.Min(time / seconds, 1) * JumpCurve.Length);
            Vector2 next = Vector2.Lerp(start, destination, share) + Vector2.UnitY * (4 * height * share * (1 - share));
            if (!isFalling && next.Y < leaper.Position.Y)
            {
                isFalling = true;
                Play(AnimationFalling, isLoop: true);
            }

            leaper.Position = next;
        }

        leaper.Position = destination;
    }
}
