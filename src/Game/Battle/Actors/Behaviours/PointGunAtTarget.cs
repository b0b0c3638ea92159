using System.Numerics;

namespace Game.Battle;

/// <summary>Points the held gun in the look direction, and each support weapon at a target of its own.</summary>
public sealed class PointGunAtTarget : CharacterBehaviour
{
    /// <summary>The least distance of the aim point from the body.</summary>
    private const float LeastReach = 0.8f;

    public override void OnActive(ActorBase actor) => Active = true;

    public override void OnUpdate(ActorBase actor)
    {
        // A fallen hero drops the gun, although the death is announced only some steps later.
        if (!Active || actor is not Character { IsDead: false, WeaponHandler: { } weapons } character)
            return;

        Vector2 look = character.GetLookDirection();
        character.AnimationHandler?.Aim(character.IsLooking ? look : Vector2.Zero);
        Point(weapons.CurrentWeapon?.View, look);

        foreach (WeaponBase weapon in weapons.SupportWeapons)
            Point(weapon.View, WayToSecond(character, weapons.GetAttackPoint(weapon).Position) ?? look);

        float x = look.X >= 0 ? MathF.Max(look.X, LeastReach) : MathF.Min(look.X, -LeastReach);
        if (character.AimTransform is { } aim)
            aim.Position = character.GetLookTransform().Position + new Vector2(x, look.Y);
    }

    private static Vector2? WayToSecond(Character character, Vector2 from)
    {
        if (character.Sensor?.GetTarget(1) is not { } second)
            return null;

        Vector2 direction = (second.GetMidPos() - from).Unit();
        return direction == Vector2.Zero ? null : direction;
    }

    private static void Point(Weapon? view, Vector2 direction)
    {
        view?.Rotate(direction);
        view?.Flip(direction.X);
    }
}
