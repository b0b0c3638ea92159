namespace Game.Battle;

/// <summary>Rules for the contacts of bullets and skill objects.</summary>
internal static class Touch
{
    /// <summary>True for targets and walls. Other triggers, such as zones, do not stop bullets.</summary>
    public static bool Counts(Collider other, out ITarget? target)
    {
        target = other.Object.FindAbove<ITarget>();
        return target != null || !other.IsTrigger;
    }

    /// <summary>Whether the target is alive and of a type that the caster attacks.</summary>
    public static bool CanHurt(ActorBase? caster, ITarget target) =>
        target != caster && !target.IsDead && caster?.AttackHandler?.IsValid(target.GetCharacterType()) == true;
}
