namespace Game.Battle;

/// <summary>How the hero gets from one standing place to the next. In all of them the hero steers towards the target's x.</summary>
public enum ELeg
{
    /// <summary>Run; the way may lead over an edge.</summary>
    Walk,

    /// <summary>Drop through the platform underfoot.</summary>
    Drop,

    /// <summary>Jump and hold the button.</summary>
    Jump,

    /// <summary>Jump, and jump again at the highest point.</summary>
    DoubleJump,

    /// <summary>Be launched by the jump pad that stands here.</summary>
    Pad,

    /// <summary>Be launched, and jump at the highest point.</summary>
    PadJump,
}
