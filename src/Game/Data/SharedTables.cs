/*
 * Gives DatabaseManager a short name for each shared table, so that callers write tables.Hero
 * instead of tables.Get<HeroTable>(). The properties hold no table themselves and ask the manager
 * by type on each access. SharedDataFeature.AddTables has to register a table before its property
 * is used, and a new shared table needs a line in both places.
 */
namespace Game.Data;

/// <summary>Accessors for the tables of <see cref="SharedDataFeature"/>. A feature declares those of its own tables in the same way.</summary>
public static class SharedTables
{
    extension(DatabaseManager tables)
    {
        public GeneralConfigTable GeneralConfig => tables.Get<GeneralConfigTable>();
        // OfferTable uses this name while it adds its rows, to reserve the product of each offer;
        // the table is therefore needed during loading, not just in play.
        public IapConfigTable IapConfig => tables.Get<IapConfigTable>();
        public HeroTable Hero => tables.Get<HeroTable>();
        public EnemyTable Enemy => tables.Get<EnemyTable>();
        public HeroLevelUpgradeTable HeroLevelUpgrade => tables.Get<HeroLevelUpgradeTable>();
        public HeroStarUpgradeTable HeroStarUpgrade => tables.Get<HeroStarUpgradeTable>();
        public HeroSkinTable HeroSkin => tables.Get<HeroSkinTable>();
        public EquipmentTable Equipment => tables.Get<EquipmentTable>();
        public EquipmentRarityTable EquipmentRarity => tables.Get<EquipmentRarityTable>();
        public BuffTable Buff => tables.Get<BuffTable>();
        public HeroExceptionBuffTable HeroExceptionBuff => tables.Get<HeroExceptionBuffTable>();
        public ExpRequireTable ExpRequire => tables.Get<ExpRequireTable>();
        public WeaponTable Weapon => tables.Get<WeaponTable>();
        public BlackSmithUpgradeTable BlackSmithUpgrade => tables.Get<BlackSmithUpgradeTable>();
        public AffixEquipmentTable AffixEquipment => tables.Get<AffixEquipmentTable>();
        public RoomTable Room => tables.Get<RoomTable>();
        public DungeonStageTable DungeonStage => tables.Get<DungeonStageTable>();
        public DungeonTable Dungeon => tables.Get<DungeonTable>();
        // The check reports a pack whose Id differs from its DungeonId, so the number of a dungeon
        // also serves to find its pack.
        public OfferDungeonTable OfferDungeon => tables.Get<OfferDungeonTable>();
        public DungeonEventConfigTable DungeonEventConfig => tables.Get<DungeonEventConfigTable>();
        public DungeonWorldTable DungeonWorld => tables.Get<DungeonWorldTable>();
        // The Cost of a row is cloned at each read, so a caller may change its copy; it is null
        // when the price is not a resource, which the check reports.
        public ShopResourceTable ShopResource => tables.Get<ShopResourceTable>();
        public EnemySkinTable EnemySkin => tables.Get<EnemySkinTable>();
        // Random returns null while this table is empty, so callers have to handle a missing name.
        public BotTable Bot => tables.Get<BotTable>();
        public DungeonEventGoldTable DungeonEventGold => tables.Get<DungeonEventGoldTable>();
        public DungeonEventScrollTable DungeonEventScroll => tables.Get<DungeonEventScrollTable>();
        public DungeonEventStoneTable DungeonEventStone => tables.Get<DungeonEventStoneTable>();
        public DungeonRoomRewardTable DungeonRoomReward => tables.Get<DungeonRoomRewardTable>();
        public DroneConfigTable DroneConfig => tables.Get<DroneConfigTable>();
        public DungeonStatMulTable DungeonStatMul => tables.Get<DungeonStatMulTable>();
    }
}
