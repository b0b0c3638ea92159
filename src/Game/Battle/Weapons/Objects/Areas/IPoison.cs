using Game.Data;

namespace Game.Battle;

/// <summary>A skill object that poisons.</summary>
public interface IPoison
{
    /// <summary>The damage of one tick, as a factor of the caster's damage.</summary>
    Stat Dmg { get; set; }

    /// <summary>Seconds between two ticks.</summary>
    Stat IntervalTime { get; set; }

    /// <summary>Seconds that the poison lasts.</summary>
    Stat Duration { get; set; }
}
