using Game.Data;

namespace Game.Battle;

/// <summary>Whatever hurts in somebody's name.</summary>
public interface IDamage
{
    ActorBase? Caster { get; set; }

    Stat DmgStat { get; set; }
}
