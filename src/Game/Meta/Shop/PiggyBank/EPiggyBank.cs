namespace Game.Meta;

/// <summary>The three rewards of a tier. The names are saved.</summary>
public enum EPiggyBank
{
    FREE = 0,
    AD = 1,
    PURCHASE = 2,
}
