using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>An explosion in the name of an actor. As a callback of a state, such as death, it goes off at that actor.</summary>
/// <param name="Template">The address of a template with a <see cref="DamageExplode"/>.</param>
/// <param name="Dmg">The factor of the actor's damage.</param>
public sealed record SpawnExplodeAction(string Template, ValueConfigSearch Radius, ValueConfigSearch Dmg) : IStateEnterCallback
{
    public void Action(ActorBase actor) => SetOff(actor, actor.GetMidPos());

    public void SetOff(ActorBase caster, Vector2 position) =>
        DamageExplode.SetOff(Template, position, caster, Radius.FloatValue, caster.GetStatValue(StatKey.Dmg) * Dmg.FloatValue);
}
