namespace Game.Data;

/// <summary>The class of a card, shown by its border.</summary>
public enum EBuffClassify
{
    BaseStat = 0,
    Element = 1,
    Utility = 2,
    Heal = 3,
}
