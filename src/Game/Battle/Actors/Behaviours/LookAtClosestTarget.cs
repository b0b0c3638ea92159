using System.Numerics;

namespace Game.Battle;

/// <summary>Makes the actor look at its target, or in its moving direction without one.</summary>
public sealed class LookAtClosestTarget : CharacterBehaviour
{
    private const float RefreshPause = 0.1f;

    /// <summary>The actor does not turn for a target almost straight above or below, or it would turn again and again.</summary>
    private const float TurnThreshold = 0.25f;

    /// <summary>A target closer than this is not aimed at exactly, or the barrel would point into the ground.</summary>
    private const float MinAimDistance = 1;

    /// <summary>For a target closer than this, the offset of the barrel is ignored, or the aim would jitter.</summary>
    private const float BarrelDistance = 2;

    private ITarget? target;
    private double lastRefresh = double.NegativeInfinity;

    public override void OnActive(ActorBase actor) => Active = true;

    public override void OnDeactivate(ActorBase actor)
    {
        base.OnDeactivate(actor);
        target = null;
    }

    public override void OnUpdate(ActorBase actor)
    {
        if (!Active || actor is not Character { IsDead: false } character)
            return;

        if (Clock.Now - lastRefresh > RefreshPause)
        {
            lastRefresh = Clock.Now;
            target = actor.Sensor?.CurrentTarget;
        }

        if (target != null)
            LookAt(character, target.GetMidPos() - character.GetMidPos());
        else
            LookAhead(character);
    }

    private static void LookAt(Character character, Vector2 direction)
    {
        Vector2 barrel = direction.Length() > BarrelDistance ? GetBarrelOffset(character) : Vector2.Zero;
        character.SetLookDirection(0, 0);
        if (MathF.Abs(direction.X) > TurnThreshold)
            character.SetFacing(direction.X);

        // The actor never shoots backwards: a target slightly behind it is shot at straight up or down.
        int side = character.GetFacingDirection();
        float leastAhead = direction.Length() < MinAimDistance ? 0.8f : 0.01f;
        direction -= barrel;
        direction.X = MathF.Max(direction.X * side, leastAhead) * side;
        direction = Vector2.Normalize(direction);
        character.SetLookDirection(direction.X, direction.Y);
    }

    /// <summary>
    /// The distance between the line of the barrel and the middle of the body. The barrel lies lower than the eyes, so shots
    /// at distant targets would otherwise end in the ground.
    /// </summary>
    private static Vector2 GetBarrelOffset(Character character)
    {
        if (character.WeaponHandler is not { CurrentWeapon: not null } weapons)
            return Vector2.Zero;

        Vector2 look = character.GetLookDirection();
        Vector2 muzzle = weapons.GetCurrentAttackPoint().Position - character.GetMidPos();
        return muzzle - look * Vector2.Dot(muzzle, look);
    }

    private static void LookAhead(Character character)
    {
        character.SetLookDirection(0, 0);
        if (character.MoveHandler is { LastMove.X: not 0 and float direction })
            character.SetFacing(direction > 0 ? 1 : -1);
    }
}
