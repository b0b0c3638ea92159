namespace Game.Modes;

/// <summary>The rule of a tower floor.</summary>
public enum EChallenge
{
    Normal = 0,
    OneHealth = 1,
    Time = 2,
    Persistent = 3,
    Boss = 4,
}
