namespace Game.Battle;

/// <summary>The axis about which something spins.</summary>
public enum RotateType
{
    /// <summary>Like a wheel.</summary>
    Z = 0,

    /// <summary>Like a roller: the picture folds from top to bottom.</summary>
    X = 1,

    /// <summary>Like a top: the picture folds from side to side.</summary>
    Y = 2,
}
