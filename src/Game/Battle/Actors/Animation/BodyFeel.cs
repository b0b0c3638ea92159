using System.Numerics;

namespace Game.Battle;

/// <summary>
/// Gives the hero's figure weight: it leans into its run, stretches as it jumps and is pressed down by a landing, the more
/// the deeper it fell. Only the picture moves.
/// </summary>
public sealed class BodyFeel : Component
{
    private const float Lean = 12;
    private const float LeanSpeed = 14;
    private const float Stiffness = 520;
    private const float Damping = 26;

    /// <summary>The push of a landing for each unit a second of the fall.</summary>
    private const float LandingPush = 0.16f;

    private const float JumpPush = 2.2f;

    private float squash;
    private float squashSpeed;
    private float lean;

    private PlayerMoveHandler Move => field ??= Get<PlayerMoveHandler>();

    private SceneObject? Model => Object.Find<AnimationHandler>()?.Anim?.Object;

    protected override void OnEnabled()
    {
        squash = squashSpeed = lean = 0;
        Move.OnCharacterLanded += PressDown;
        Undo(() => Move.OnCharacterLanded -= PressDown);
        Listen(EventKey.OnCharacterJump, Stretch);
    }

    protected override void OnUpdate(float delta)
    {
        if (Model is not { } model)
            return;

        delta = MathF.Min(delta, 0.033f);
        squashSpeed += (-Stiffness * squash - Damping * squashSpeed) * delta;
        squash += squashSpeed * delta;
        model.LocalScale = new Vector2(1 + squash * 0.8f, 1 - squash);

        // The hero leans forwards when running ahead and backwards when backing off.
        float speed = Object.FacesLeft ? -Move.Body.Velocity.X : Move.Body.Velocity.X;
        float desired = Move.MoveSpeed > 0 ? Math.Clamp(speed / Move.MoveSpeed, -1, 1) * Lean : 0;
        lean += (desired - lean) * MathF.Min(LeanSpeed * delta, 1);
        model.LocalRotation = -lean;
    }

    private void PressDown(MoveHandler handler) => squashSpeed += Move.LandingSpeed * LandingPush;

    private void Stretch(ActorBase actor)
    {
        if (actor.Object == Object)
            squashSpeed -= JumpPush;
    }
}
