namespace Game.Data;

/// <summary>What a box offers. The numbers differ from the slots of the same name: convert by name.</summary>
public enum EEquipmentBoxType
{
    Drone = 0,
    MainWeapon = 1,
    Helmet = 2,
    Armor = 3,
    Boot = 4,
    Necklace = 5,
    Random = 6,
}
