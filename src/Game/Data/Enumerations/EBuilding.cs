namespace Game.Data;

/// <summary>The buildings of the tower hall.</summary>
public enum EBuilding
{
    Hall = 0,
    SteelQuarry = 1,
    DefenseTower = 2,
}
