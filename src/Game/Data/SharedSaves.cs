/*
 * Gives DatasaveManager short names for its shared sections, so that callers write saves.User
 * instead of saves.Get<UserSave>(). Nothing is cached here: each access asks the manager again by
 * type. SharedDataFeature.AddSaves has to register a section before its property is used.
 */
namespace Game.Data;

/// <summary>Accessors for the sections of <see cref="SharedDataFeature"/>. A feature declares those of its own sections in the same way.</summary>
public static class SharedSaves
{
    extension(DatasaveManager saves)
    {
        public UserSave User => saves.Get<UserSave>();
        public GeneralSave General => saves.Get<GeneralSave>();
        public InventorySave Inventory => saves.Get<InventorySave>();
        public ResourcesSave Resources => saves.Get<ResourcesSave>();
        public DungeonSave Dungeon => saves.Get<DungeonSave>();
        public TryHeroSaves TryHero => saves.Get<TryHeroSaves>();
        public DungeonSessionSave DungeonSession => saves.Get<DungeonSessionSave>();
        public DungeonWorldSaves DungeonWorld => saves.Get<DungeonWorldSaves>();
        public ButtonFeatureSave ButtonFeature => saves.Get<ButtonFeatureSave>();
        public TutorialsSave Tutorial => saves.Get<TutorialsSave>();
        public RemoteConfigSave RemoteSave => saves.Get<RemoteConfigSave>();
        public TowerSessionSave TowerSession => saves.Get<TowerSessionSave>();
    }
}
