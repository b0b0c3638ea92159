namespace Game.Battle;

/// <summary>What shots take notice of.</summary>
internal static class Touch
{
    /// <summary>Somebody who can be hit, or a wall. They fly through zones, which notice them.</summary>
    public static bool Counts(Collider other, out ITarget? target)
    {
        target = other.Object.FindAbove<ITarget>();
        return target != null || !other.IsTrigger;
    }

    /// <summary>The target lives, and is of a kind that the caster attacks.</summary>
    public static bool CanHurt(ActorBase? caster, ITarget target) =>
        target != caster && !target.IsDead && caster?.AttackHandler?.IsValid(target.GetCharacterType()) == true;
}
