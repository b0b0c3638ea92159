namespace Game.Battle;

/// <summary>Whether an ice tile breaks under the hero.</summary>
public enum EIceTileBox
{
    Broken = 0,
    Fixed = 1,
}
