namespace Viewer;

/// <summary>What can happen to a caster in the middle of a step.</summary>
public enum Disturbance
{
    Stun,
    Freeze,
    Pause,
    Interrupt,
    Kill,
    SwitchOff,
    LoseTarget,

    /// <summary>The hero dies and is revived.</summary>
    KillHero,
}
