namespace Game.Data;

/// <summary>What the line of an item does: change a stat, or describe its passive.</summary>
public enum ETypeAffix
{
    Base = 0,
    Passive = 1,
}
