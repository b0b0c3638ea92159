namespace Game.Meta;

/// <summary>Pins a tool's shape to the grid along one axis, whatever cell is aimed at.</summary>
public enum EFixOrigin
{
    None = 0,

    /// <summary>The shape follows the aimed column only.</summary>
    FixX = 1,

    /// <summary>The shape follows the aimed row only.</summary>
    FixY = 2,
}
