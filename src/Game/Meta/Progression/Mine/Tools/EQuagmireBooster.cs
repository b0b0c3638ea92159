namespace Game.Meta;

/// <summary>The tools of the mine.</summary>
public enum EQuagmireBooster
{
    /// <summary>The pick.</summary>
    Hoek = 0,
    Drill = 1,
    Bomb = 2,
}
