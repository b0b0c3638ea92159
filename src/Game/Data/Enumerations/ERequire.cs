namespace Game.Data;

/// <summary>What a requirement asks for.</summary>
public enum ERequire
{
    Level = 0,
    Gold = 1,
    Gem = 2,
}
