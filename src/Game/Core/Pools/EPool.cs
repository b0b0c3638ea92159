namespace Game.Core;

/// <summary>How long the copies of a template are kept.</summary>
public enum EPool
{
    /// <summary>For the whole battle.</summary>
    Permanent,

    /// <summary>Effects, pickups, enemies and objects of the level.</summary>
    Temporary,

    /// <summary>Bullets and beams.</summary>
    Projectile,
}
