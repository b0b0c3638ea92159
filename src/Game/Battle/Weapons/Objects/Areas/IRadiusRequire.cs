using Game.Data;

namespace Game.Battle;

/// <summary>A skill object whose reach the spawning step sets.</summary>
public interface IRadiusRequire
{
    Stat Radius { get; set; }
}
