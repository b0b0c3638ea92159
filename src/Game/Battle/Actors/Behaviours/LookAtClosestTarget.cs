using System.Numerics;

namespace Game.Battle;

/// <summary>Looks at whom he fights, and where he goes when there is nobody.</summary>
public sealed class LookAtClosestTarget : CharacterBehaviour
{
    private const float REFRESH_PAUSE = 0.1f;

    /// <summary>He does not turn round for somebody straight above or below him: else he would turn again and again.</summary>
    private const float STEADY = 0.25f;

    private ITarget? target;
    private double lastRefresh = double.NegativeInfinity;

    public override void OnActive(ActorBase actor) => Active = true;

    public override void OnDeactive(ActorBase actor)
    {
        base.OnDeactive(actor);
        target = null;
    }

    public override void OnUpdate(ActorBase actor)
    {
        if (!Active || actor is not Character character)
            return;

        if (Clock.Now - lastRefresh > REFRESH_PAUSE)
        {
            lastRefresh = Clock.Now;
            target = actor.Sensor?.CurrentTarget;
        }

        if (target != null)
            LookAt(character, target.GetMidPos() - LineOfFire(character));
        else
            LookAhead(character);
    }

    /// <summary>
    /// He looks along his barrel, which lies lower than his eyes: from the middle of his body, shots at what stands far off
    /// would end in the ground.
    /// </summary>
    private static Vector2 LineOfFire(Character character)
    {
        Vector2 middle = character.GetMidPos();
        if (character.WeaponHandler is not { CurrentWeapon: not null } weapons)
            return middle;

        Vector2 look = character.GetLookDirection();
        Vector2 muzzle = weapons.GetCurrentAttackPoint().Position - middle;
        return middle + muzzle - look * Vector2.Dot(muzzle, look);
    }

    private static void LookAt(Character character, Vector2 way)
    {
        character.SetLookDirection(0, 0);
        if (way.Length() <= 0.00001f)
            return;

        Vector2 direction = Vector2.Normalize(way);
        if (MathF.Abs(way.X) > STEADY)
            character.SetFacing(direction.X);
        character.SetLookDirection(direction.X, direction.Y);
    }

    private static void LookAhead(Character character)
    {
        character.SetLookDirection(0, 0);
        if (character.MoveHandler is { LastMove.X: not 0 and float way })
            character.SetFacing(way > 0 ? 1 : -1);
    }
}
