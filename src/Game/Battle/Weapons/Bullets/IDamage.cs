using Game.Data;

namespace Game.Battle;

/// <summary>Deals damage on behalf of an actor.</summary>
public interface IDamage
{
    ActorBase? Caster { get; set; }

    Stat DmgStat { get; set; }
}
