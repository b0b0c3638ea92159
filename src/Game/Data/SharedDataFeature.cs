/*
 * Registers the shared tables, save sections, host objects and energy service, each through an
 * override that receives the registry to fill. The class keeps no state of its own. Code elsewhere
 * reaches the registered types through the properties of SharedTables and SharedSaves, which look
 * them up by type, so a type removed here must lose its property there too.
 */
using Game.Core;

namespace Game.Data;

/// <summary>The tables and save sections that several features read. What only one feature reads is registered by that feature.</summary>
public sealed class SharedDataFeature : Feature
{
    public override void AddTables(DatabaseManager tables)
    {
        tables.Add<GeneralConfigTable>();
        // Has to hold its rows before OfferDungeonTable is read: each pack reserves its product
        // here while its row is added, and a product that is not found makes that row fail with a
        // TableException.
        tables.Add<IapConfigTable>();
        tables.Add<HeroTable>();
        tables.Add<EnemyTable>();
        tables.Add<HeroLevelUpgradeTable>();
        tables.Add<HeroStarUpgradeTable>();
        tables.Add<HeroSkinTable>();
        tables.Add<EquipmentTable>();
        tables.Add<EquipmentRarityTable>();
        tables.Add<BuffTable>();
        tables.Add<HeroExceptionBuffTable>();
        tables.Add<ExpRequireTable>();
        tables.Add<WeaponTable>();
        tables.Add<BlackSmithUpgradeTable>();
        tables.Add<AffixEquipmentTable>();
        tables.Add<RoomTable>();
        tables.Add<DungeonStageTable>();
        tables.Add<DungeonTable>();
        tables.Add<OfferDungeonTable>();
        tables.Add<DungeonEventConfigTable>();
        tables.Add<DungeonWorldTable>();
        tables.Add<ShopResourceTable>();
        tables.Add<EnemySkinTable>();
        tables.Add<BotTable>();
        tables.Add<DungeonEventGoldTable>();
        tables.Add<DungeonEventScrollTable>();
        tables.Add<DungeonEventStoneTable>();
        tables.Add<DungeonRoomRewardTable>();
        tables.Add<DroneConfigTable>();
        tables.Add<DungeonStatMulTable>();
    }

    public override void AddDependencies(Host host)
    {
        // DataFeatures is added first, then PlayerContext, and the instance that the second call
        // returns is stored in the first.
        host.Add<DataFeatures>().Player = host.Add<PlayerContext>();
        host.Add<DataliveManager>();
    }

    public override void AddSaves(DatasaveManager saves)
    {
        // The type is the key by which SharedSaves asks for a section, so a new shared section
        // needs its line here before a property there can find it.
        saves.Add<UserSave>();
        saves.Add<GeneralSave>();
        saves.Add<InventorySave>();
        saves.Add<ResourcesSave>();
        saves.Add<DungeonSave>();
        saves.Add<TryHeroSaves>();
        saves.Add<DungeonSessionSave>();
        saves.Add<DungeonWorldSaves>();
        saves.Add<ButtonFeatureSave>();
        saves.Add<TutorialsSave>();
        saves.Add<RemoteConfigSave>();
        saves.Add<TowerSessionSave>();
        saves.Add<WaitingBoxesSave>();
    }

    public override void AddServices(Architecture services) => services.Register<EnergyService>();
}
