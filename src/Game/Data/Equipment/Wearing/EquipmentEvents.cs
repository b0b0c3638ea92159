namespace Game.Data;

/// <summary>What is broadcast when the player changes equipment.</summary>
public static class EquipmentEvents
{
    extension(EventKey)
    {
        public static EventKey<EEquipment> UnEquipItem => new(111);

        public static EventKey<EEquipment, EquippableItem> EquipItem => new(112);

        public static EventKey<EquippableItem> EnhanceSuccess => new(109);

        /// <summary>An item has risen by a rarity.</summary>
        public static EventKey UpRaritySuccess => new(110);

        public static EventKey SortItemRarity => new(119);

        /// <summary>The item of this record is back at level 0.</summary>
        public static EventKey<EquipmentSave> ReverseEquipment => new(136);

        /// <summary>The player has picked this item for a merge.</summary>
        public static EventKey<EquippableItem> RarityMerge_PickItem => new(120);

        /// <summary>The item with this save id has left the merge bench.</summary>
        public static EventKey<int> RarityMerge_UnPickItem => new(138);

        /// <summary>The item with this save id is the main item of the merge.</summary>
        public static EventKey<int> RarityMerge_PickMainItem => new(139);

        public static EventKey RarityMerge_UnPickMainItem => new(140);

        /// <summary>The merge bench has changed.</summary>
        public static EventKey RarityMerge_UpdateView => new(141);

        /// <summary>A merge has replaced items of the bag.</summary>
        public static EventKey UpdateBag => new(143);

        public static EventKey QuickEquip => new(10027);

        /// <summary>An item was enhanced; for quests and achievements.</summary>
        public static EventKey Action_UpgradeEquipment => new(30017);

        /// <summary>The player has done the step of a lesson with this name.</summary>
        public static EventKey<string> Action_TrackTutorial => new(30023);
    }
}
