using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// The melee blow beside a dash. It strikes the hero once, as soon as the caster's body or the weapon in front of it touches
/// the hero. It does not complete without a hit, so it runs beside the step that moves the caster.
/// </summary>
public sealed class DashStrikeTask : SkillTask
{
    private const float PushForce = 10;

    private readonly List<Collider> touched = [];

    /// <summary>How far the weapon reaches from the middle of the caster.</summary>
    public required float Reach { get; init; }

    /// <summary>The factor of the caster's damage.</summary>
    public ValueConfigSearch AttackDmg { get; init; } = new("[{0}]Dash_Dmg");

    protected override async Task Act()
    {
        ActorBase? hero;
        while ((hero = FindTouchedHero()) == null)
            await NextStep();

        float damage = Caster.GetStatValue(StatKey.Dmg) * AttackDmg.For(Caster);
        hero.GetHit(new DamageSource(Caster, hero, damage, dealer: null) { Kind = EDamageSource.Weapon }, hero);
        hero.MoveHandler?.AddForce(new Vector2(Caster.GetFacingDirection(), 0.5f) * PushForce);
    }

    private ActorBase? FindTouchedHero()
    {
        Vector2 body = Caster.Get<BoxCollider>().Size;
        float beyondBody = Reach - body.X / 2;
        Vector2 centre = Caster.GetMidPos() + new Vector2(beyondBody / 2 * Caster.GetFacingDirection(), 0);

        Physics.OverlapBox(centre, body with { X = body.X + beyondBody }, touched, Layers.HeroHitBox);
        foreach (Collider collider in touched)
        {
            if (collider.Object.FindAbove<ActorBase>() is { IsDead: false } actor && actor.GetCharacterType() == ECharacterType.Player)
                return actor;
        }

        return null;
    }
}
