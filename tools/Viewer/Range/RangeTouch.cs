using System.Numerics;
using Engine;
using Game.Battle;
using Game.Data;

namespace Viewer;

/// <summary>Hurts the hero and throws him back when he runs into its actor.</summary>
internal sealed class RangeTouch : Component, ITriggerListener
{
    /// <summary>Who comes back where the hero stands leaves him the time to go.</summary>
    private const double Harmless = 0.8;

    private static readonly Vector2 Push = new(9, 9);

    private double hurtsFrom;

    private Character Actor => field ??= Object.FindAbove<Character>()!;

    public void OnTriggerBegin(Collider other) => Touch(other);

    public void OnTriggerStay(Collider other) => Touch(other);

    protected override void OnEnabled() => hurtsFrom = Clock.Now + Harmless;

    private void Touch(Collider other)
    {
        if (Actor.IsDead || Clock.Now < hurtsFrom || other.Object.FindAbove<ITarget>() is not PlayerController hero)
            return;

        DamageSource hit = new(Actor, hero, Actor.GetStatValue(StatKey.Dmg), Actor) { Kind = EDamageSource.Other };
        if (hero.GetHit(hit, Actor))
            hero.MoveHandler?.AddForce(Push * new Vector2(hero.Position.X < Actor.Position.X ? -1 : 1, 1));
    }
}
