using System.Numerics;

namespace Game.Battle;

/// <summary>Looks at whom he fights, and where he goes when there is nobody.</summary>
public sealed class LookAtClosestTarget : CharacterBehaviour
{
    private const float RefreshPause = 0.1f;

    /// <summary>He does not turn round for somebody straight above or below him: else he would turn again and again.</summary>
    private const float Steady = 0.25f;

    /// <summary>Who stands in his very place: aimed at straight, he would drive the barrel into the ground.</summary>
    private const float Inside = 1;

    /// <summary>Nearer than this, where exactly the barrel lies would make him fidget.</summary>
    private const float Close = 2;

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
        if (!Active || actor is not Character character)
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

    private static void LookAt(Character character, Vector2 way)
    {
        Vector2 barrel = way.Length() > Close ? BarrelAside(character) : Vector2.Zero;
        character.SetLookDirection(0, 0);
        if (MathF.Abs(way.X) > Steady)
            character.SetFacing(way.X);

        // He never shoots over his shoulder: who stands behind him by less than he turns for is shot at straight up or down.
        int side = character.GetFacingDirection();
        float leastAhead = way.Length() < Inside ? 0.8f : 0.01f;
        way -= barrel;
        way.X = MathF.Max(way.X * side, leastAhead) * side;
        way = Vector2.Normalize(way);
        character.SetLookDirection(way.X, way.Y);
    }

    /// <summary>
    /// How far the line of his barrel passes the middle of his body. It lies lower than his eyes: shots at what stands far
    /// off would end in the ground.
    /// </summary>
    private static Vector2 BarrelAside(Character character)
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
        if (character.MoveHandler is { LastMove.X: not 0 and float way })
            character.SetFacing(way > 0 ? 1 : -1);
    }
}
