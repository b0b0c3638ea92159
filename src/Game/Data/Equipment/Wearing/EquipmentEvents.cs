namespace Game.Data;

/// <summary>What wearing and taking off tells the screens.</summary>
public static class EquipmentEvents
{
    extension(EventKey)
    {
        public static EventKey<EEquipment> UnEquipItem => new(111);

        public static EventKey<EEquipment, EquippableItem> EquipItem => new(112);
    }
}
