namespace Game.Battle;

/// <summary>What can stand in a room and act. Each value is the character that places it in a map file.</summary>
public enum ERoomObject
{
    JumpPad = 'J',
    Urchin = 'U',
    FirePit = 'F',
    Turret = 'G',
    BlastBlock = 'X',
    Crate = 'C',
    Mushroom = 'M',
    IceBlock = 'Z',
    Angel = 'A',
    AdOffer = 'O',
    SpiderNet = 'W',

    /// <summary>One of Nightbriar's roots, on the floor or beside a wall.</summary>
    Root = 'R',

    /// <summary>Closes a doorway three cells high until the room is cleared.</summary>
    Barrier = '|',
}
