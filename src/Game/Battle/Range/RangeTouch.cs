using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Hurts the hero and throws him back when he runs into its actor.</summary>
internal sealed class RangeTouch : Component, ITriggerListener
{
    private static readonly Vector2 Push = new(9, 9);

    private Character Actor => field ??= Object.FindAbove<Character>()!;

    public void OnTriggerBegin(Collider other) => Touch(other);

    public void OnTriggerStay(Collider other) => Touch(other);

    private void Touch(Collider other)
    {
        if (Actor.IsDead || other.Object.FindAbove<ITarget>() is not PlayerController hero)
            return;

        DamageSource hit = new(Actor, hero, Actor.GetStatValue(StatKey.Dmg), Actor) { Kind = EDamageSource.Other };
        if (hero.GetHit(hit, Actor))
            hero.MoveHandler?.AddForce(Push * new Vector2(hero.Position.X < Actor.Position.X ? -1 : 1, 1));
    }
}
