namespace Game.Data;

/// <summary>The slots of a hero; one item is worn in each.</summary>
public enum EEquipment
{
    MainWeapon = 0,
    Drone = 1,
    Armor = 2,
    Helmet = 3,
    Boot = 4,
    Necklace = 5,
}
