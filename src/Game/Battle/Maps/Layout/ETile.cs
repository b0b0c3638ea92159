namespace Game.Battle;

/// <summary>The terrain of a cell. Each value is the character that stands for it in a map file.</summary>
public enum ETile
{
    Air = '.',
    Water = '~',

    /// <summary>Solid, in the map's ground material.</summary>
    Ground = '#',

    /// <summary>Solid, in the map's second material.</summary>
    Block = '%',

    /// <summary>Solid; two cells on top of each other make one stump.</summary>
    Stump = 'T',

    /// <summary>Solid until the hero touches it.</summary>
    BrittleIce = '*',

    FixedIce = '+',

    /// <summary>A stone ledge. Like bridges and planks, it can be jumped through from below.</summary>
    Ledge = '=',

    Bridge = '-',
    Plank = '_',
}
