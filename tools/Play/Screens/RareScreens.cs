using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Guilds;
using Game.Home;
using Game.Meta;
using Game.Modes;
using Game.Online;
using Game.UI;
using GuildProtocol;

namespace Play;

/// <summary>
/// Looks at the screens that no button of the home screen leads to. They follow what the <see cref="ScreenTour"/> does not
/// live through: a battle, a merge, a lack of energy, another computer's save.
/// </summary>
public sealed class RareScreens(ScreenCheck check) : Owner
{
    /// <summary>Stars, cards and loot appear one by one.</summary>
    private const float SettleSeconds = 4;

    private const int CardsAtOnce = 3;

    /// <summary>What opens the screen that follows each of these events, with contents that need much space.</summary>
    public static IReadOnlyList<Action> AfterEvents { get; } =
    [
        static () => PanelManager.Open<UITowerHallFindOpponentPanel>(),
        static () => EndRaid(stars: 0),
        static () => EndRaid(stars: 3, LootParams.Of(EResource.Gold, 12_345), LootParams.Of(EResource.Steel, 12_345)),
        static () => PanelManager.Open<UIMergeRarityResultPanel>(static panel => panel.Show(Item("AssassinNecklace", ERarity.Legendary))),
        static () => PanelManager.Open<UIMergeRarityResultPanel>(static panel => panel.Show(Item("PirateNecklace", ERarity.Epic))),
        static () => PanelManager.Open<UISkillTreeResultPanel>(static panel => panel.Show(Host.Current.Get<SkillTreeService>().Chain[^1])),
        static () => PanelManager.Open<UIBattlePassLevelUpPanel>(static panel => panel.Show(15)),
        static () => PanelManager.Open<UIHotSaleGunTrialPanel>(),
        OfferGuns,
        static () => PanelManager.Open<UIHotSaleGunTrialDetailPanel>(static panel => panel.Show(Host.Current.Get<HotSaleGunTrialSaves>().Saves[0])),
        static () => Shortage.Answer(new ResourceData(EResource.Gold, 500_000)),
        static () => PanelManager.Open<UIShopResourcePanel>(static panel => panel.Show(EResource.Energy)),
        static () => PanelManager.Create<UIResolveSaveConflictPanel>().SetUp(
            new SavePackage("6f0d7c3e", "2026-12-28 05:51:32", 1_211_000, 12_345, 987_654, 42),
            new SavePackage("1b2c3d4e", "2026-11-02 23:04:05", 1_289_000, 1_350, 45_678, 17)),
        static () => PanelManager.Create<UIRevivePanel>().Show(static _ => { }),
        static () => PanelManager.Create<UIBattleEndGamePanel>().Show(Outcome(EBattleResult.Lose)),
        EndRunOfMember,
        static () => PanelManager.Create<UITowerEndGamePanel>().Show(Outcome(EBattleResult.Win)),
        static () => PanelManager.Create<UIDungeonEventEndGamePanel>().Show(Outcome(EBattleResult.Win)),
        static () => PanelManager.Create<UIGuildEventEndGamePanel>().Show(Outcome(EBattleResult.Lose, LootParams.Of(EResource.GuildPoint, 7))),
        static () => PanelManager.Create<UITryHeroPanel>().SetUp(EHero.AngelHero),
        static () => PanelManager.Create<UIGunTrialPanel>().SetUp(Gun("RifleGun"), Gun("RailGun")),
        static () => PanelManager.Open<UIAdOfferPanel>(),
        static () => PanelManager.Create<RatePanel>().SetUp(),
        static () => PanelManager.Create<PreATTPanel>().SetUp(static () => { }),
        static () => PanelManager.Open<UIFlashSaleDungeonOfferPanel>(static panel => panel.Show(0)),
        static () => PanelManager.Create<UINewDungeonPanel>().Show(9),
        static () => PanelManager.Open<UIChestRewardClaimHeroPanel>(static panel => panel.Show(EHero.PoisonHero)),
        static () => OpenBox(Box(ERarity.Epic, EEquipmentBoxType.MainWeapon)),
        static () => OpenBossChest<UIChestRewardSilverBossPanel>(EChest.Silver, "MainWpFragment;20", "HelmetFragment;20", "Gold;12345"),
        static () => OpenBossChest<UIChestRewardGoldenBossPanel>(EChest.Golden, "BaseStone;30", "ArmorFragment;40", "BootFragment;40", "Gem;50"),
        ShortenResearch,
        static () => PanelManager.Open<SignInPanel>(static panel =>
        {
            panel.Greet(null);
            panel.ShowBtn();
            panel.Show();
        }),
        static () => PanelManager.Open<UIDemoSignInPanel>(static panel => panel.Show(ESignInProvider.DemoA, ["Ada", "Grace", "Barbara", "Margaret", "Frances"])),
        static () => PanelManager.Open<UIDemoStorePanel>(static panel => panel.Show(Host.Current.Get<IAPManager>().GetProduct("limited_necklace")!)),
        .. Each(Enumerable.Range(0, 3), static clip => PanelManager.Open<UIDemoAdPanel>(panel => panel.Show(DemoAdNetwork.CreateClip(clip)))),
        .. Each(["Leave", "Delete", "Kick", "Promote"], static question =>
            PanelManager.Open<UIGuildQuestionPanel>(panel => panel.Show(LocalizeText.GetLocalize($"Guild/Ask_{question}", "The Night Foxes"), static () => { }))),
    ];

    /// <summary>What opens the screens of the tower hall's base, once its buildings have worked for a day.</summary>
    public static IReadOnlyList<Action> InHall { get; } =
    [
        .. Each(Enum.GetValues<EBuilding>(), static building => Hall.ReopenBuilding(Hall.GetBuilding(building)!)),
        .. Each([EBuilding.Hall, EBuilding.SteelQuarry], static building => PanelManager.Open<UITowerHallIdleResourceResultPanel>(panel => panel.Show(Hall.GetBuilding(building)!))),
        static () => Hall.OpenSetup(),
    ];

    /// <summary>What lets the hero say each text that ends like a sentence, as any of them may be a message unless there is another for keys.</summary>
    public static IReadOnlyList<Action> Messages =>
    [
        .. Each(Languages.TextsOf(Languages.English).Keys.Where(MayBeMessage).Order(StringComparer.Ordinal), Say),
    ];

    /// <summary>What opens a screen with the texts of each feature, sale, boss, item, box, resource, hero and card.</summary>
    public static IReadOnlyList<Action> OfTables =>
    [
        .. Each(Enum.GetValues<EFeature>(), static feature => PanelManager.Create<UIUnlockFeaturePanel>().Show(feature)),
        .. Each(Host.Current.Get<FlashSaleTable>().Rows, static sale => ShowSale(sale.Type)),
        .. Each(DataManager.Base.BossIntro.Rows, static boss => PanelManager.Create<UINewIntroBossPanel>().SetUp(boss)),
        .. Each(DataManager.Base.Equipment.Rows, static item => PanelManager.Open<UIEquipmentInfoPanel>(panel => panel.Show(Item(item.Id, ERarity.Legendary), isTooltip: true))),
        .. Each(Host.Current.Get<EquipmentBoxTable>().Rows, static box => PanelManager.Open<UIEquipmentBoxTooltipPanel>(panel => panel.Show(Box(box.Rarity, box.BoxType)))),
        .. Each(Enum.GetValues<EResource>().Where(static resource => resource != EResource.None), static resource => ShowTooltip(new ResourceData(resource, 12_345))),
        .. Each(Enum.GetValues<ERarity>(), static rarity => ShowTooltip(new EquipmentData(id: -1, rarity, level: 0))),
        .. Each(Enum.GetValues<EHero>().Where(static hero => hero != EHero.None), static hero => ShowTooltip(new HeroData(hero))),
        .. Each(DataManager.Base.Buff.Rows.Chunk(CardsAtOnce), ShowCards),
    ];

    /// <summary>What opens the screens that only the leader of a guild sees, and those of all members.</summary>
    public static IReadOnlyList<Action> OfGuildLeader { get; } =
    [
        static () => PanelManager.Open<UIGuildRequestsPanel>(),
        static () => PanelManager.Open<UIGuildHallPanel>(),
        static () => PanelManager.Open<UIGuildSearchPanel>(),
        static () => PanelManager.Open<UIGuildInformationPanel>(static panel => panel.Show(Guilds.OwnGuild!)),
        static () => PanelManager.Open<UIGuildMemberProfilePanel>(static panel => panel.Show(Guilds.Member)),
        static () => PanelManager.Create<UIGuildEventHeroBorrowPanel>().Show(Host.Current.Get<GuildEventServices>().GuildEvents[0]),
        .. Each(Enum.GetValues<EGuildActivity>(), static tab => PanelManager.Open<UIGuildActivityPanel>(panel => panel.Show(tab))),
    ];

    public override TimeKind Time => TimeKind.Real;

    private static GameGuildService Guilds => Host.Current.Get<GameGuildService>();

    private static TowerHallModeManager Hall => TowerHallModeManager.Instance!;

    /// <summary>Call it on the home screen of a player for whom everything is open. It ends in the tower hall.</summary>
    public async Task ShowAll()
    {
        await Show(AfterEvents);
        if (Guilds.IsLeader)
            await Show(OfGuildLeader);

        // The prices of the last level need the most room, beside the longest amounts that a purse shows.
        HallVisits.SetLevels(level: 9, hoursAgo: 24);
        DataManager.Save.Resources.SetResource(EResource.Gold, 888_888);
        Rewards.Grant(LootParams.Of(EResource.Steel, 888_888));
        await LevelStarter.Instance.LoadScene(SceneKey.TOWERHALL_DESIGN);
        await Until(static () => PanelManager.Instance?.Top is UITowerHallMainPanel && !LevelStarter.Instance.IsBusy);
        await Show(InHall);
    }

    /// <summary>Opens screens over the present one.</summary>
    public async Task Show(IReadOnlyList<Action> openers, float settleSeconds = SettleSeconds)
    {
        Panel? home = PanelManager.Instance?.Top;
        foreach ((int number, Action open) in openers.Index())
        {
            open();
            await Wait(settleSeconds);
            if (PanelManager.Instance?.Top is not { } screen || screen == home)
                throw new InvalidOperationException($"The rare screen at index {number} does not open.");

            await check.Look(screen);
            while (PanelManager.Instance.Top is { } top && top != home)
            {
                top.Deactivate();
                await NextFrame();
            }
        }
    }

    private static EquipmentEntity Gun(string id) => DataManager.Base.Equipment.GetEntity(id);

    private static EquippableItem Item(string id, ERarity rarity) => EquipmentFactory.Instance.CreateEquipment(id, level: 30, rarity);

    private static EquipmentBoxData Box(ERarity rarity, EEquipmentBoxType type) => (EquipmentBoxData)new LootParams($"EquipmentBox;{rarity};{type};1").Data!;

    private static IEnumerable<Action> Each<T>(IEnumerable<T> rows, Action<T> open) => rows.Select(row => (Action)(() => open(row)));

    private static bool MayBeMessage(string key) =>
        !Languages.TextsOf(Languages.English).ContainsKey($"{key}{InputHint.KEYS}") && Languages.All.Any(language => IsSentence(Languages.TextsOf(language)[key]));

    private static bool IsSentence(string text) => text is [_, .., '.' or '!' or '?'];

    private static void Say(string key) => PanelManager.ShowNotice(LocalizeText.GetLocalize(key, 12_345, 12_345), noticeType: ENotice.OnlyYes);

    private static void OpenBossChest<T>(EChest chest, params string[] resources) where T : UIChestRewardBossPanel
    {
        LootParams[] loot = [.. resources.Select(static text => LootParams.Of(new ResourceData(text)))];
        PanelManager.Create<T>().SetReward(chest, loot, [.. loot.Chunk(1)]);
    }

    private static void EndRunOfMember()
    {
        SubscriptionSaves club = Host.Current.Get<SubscriptionSaves>();
        club.Get(ESubscription.Vip).Activate(TimeSpan.FromDays(30));
        club.Save();
        PanelManager.Create<UIBattleEndGamePanel>().Show(Outcome(EBattleResult.Win));
    }

    private static void ShortenResearch()
    {
        TechSkillTalentService research = Host.Current.Get<TechSkillTalentService>();
        Rewards.Grant([LootParams.Of(EResource.Quagmire, 100_000)]);
        _ = DataManager.Base.Get<TechSkillTable>().Rows.Any(node => research.UpgradeNode(node.Id));
        PanelManager.Open<UITechnology_ReduceTimeByResourcePanel>();
    }

    private static void OpenBox(EquipmentBoxData box)
    {
        EquipmentBoxEntity row = Host.Current.Get<EquipmentBoxService>().RowOf(box)!;
        PanelManager.Open<UIRewardEquipmentBoxPanel>(panel => panel.Show(box, row));
    }

    private static void ShowSale(EFlashSale sale)
    {
        if (sale.IsStarterPack)
            PanelManager.Open<UIFlashSaleStarterPackPanel>(panel => panel.Show(sale));
        else
            PanelManager.Open<UIFlashSalePanel>(panel => panel.Show(sale));
    }

    private static void ShowTooltip(ILootData loot) => PanelManager.Open<UITooltipPanel>(panel => panel.Show(loot));

    private static void ShowCards(BuffEntity[] cards)
    {
        foreach ((UIBuffItem place, BuffEntity card) in PanelManager.Open<UIAdOfferPanel>().FindAllBelow<UIBuffItem>().Zip(cards))
        {
            place.SetEntity(card);
            place.SetInfo();
        }
    }

    private static void OfferGuns()
    {
        HotSaleGunTrialSaves offers = Host.Current.Get<HotSaleGunTrialSaves>();
        Array.ForEach(["ElectricBallista", "Kunai", "FireGun"], gun => offers.Activate(Gun(gun).IdNum, ERarity.Epic));
        offers.ClearPopup();
        PanelManager.Open<UIHotSaleGunTrialPanel>();
    }

    private static BattleOutcome Outcome(EBattleResult result, params LootParams[] loot) => new()
    {
        Result = result,
        Dungeon = 1,
        Gun = "RailGun",
        StagesCleared = 25,
        StageCount = 30,
        IsBestStage = result == EBattleResult.Win,
        ItemRewards = loot.Length > 0 ? loot : [LootParams.Of(EResource.Gold, 12_345), LootParams.Of(EResource.Gem, 30), LootParams.Of(EResource.BaseStone, 30)],
    };

    private static void EndRaid(int stars, params LootParams[] loot)
    {
        OpponentData opponent = OpponentData.CreateRandom();
        opponent.BuildingDestroy.AddRange(Enum.GetValues<EBuilding>().Take(stars));
        PanelManager.Create<UITowerHallEndGamePanel>().Show(new RaidOutcome(opponent, loot));
    }
}
