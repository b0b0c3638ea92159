/*
 * Equips a player with gold, gems and keys, sets the state of the check-in and the chests, and
 * then shows one screen of the shop. The chest screens really open a chest for gems through the
 * service, while the boss reveals present a made-up reward without opening anything. The grants
 * and saved values must be in place before the screen runs, which is why it is started by a
 * delayed call after backdrop and canvas are added.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.UI;
using Game.Visuals;

namespace Viewer;

/// <summary>The shop, its reveals and its pop-ups, for a player with gems and keys.</summary>
internal sealed class ShopPage : Page
{
    private static readonly Dictionary<string, Action> Screens = new()
    {
        ["Goods"] = static () => PanelManager.Open<UIShopPanel>(),
        ["Gems"] = static () => PanelManager.Open<UIShopPanel>(static shop => shop.Show(EResource.Gem)),
        ["Checkin"] = static () => PanelManager.Open<UIShopPanel>().Select<UIDailyCheckinPage>(),
        ["Silver"] = static () => Open(EChest.Silver),
        ["Golden"] = static () => Open(EChest.Golden),
        ["Golden10"] = static () => Open(EChest.Golden10),
        ["Hero"] = static () => Open(EChest.Hero),
        ["Hero10"] = static () => Open(EChest.Hero10),
        ["SilverBoss"] = static () => Reveal<UIChestRewardSilverBossPanel>(EChest.Silver, "Gold;140", "BaseStone;4"),
        ["GoldenBoss"] = static () => Reveal<UIChestRewardGoldenBossPanel>(EChest.Golden, "Gold;640", "BaseStone;6", "MainWpFragment;5", "BootFragment;7"),
        ["Box"] = static () => PanelManager.ShowRewards(new LootParams("EquipmentBox;Epic;MainWeapon;1")).Close(),
        ["BoxTooltip"] = static () => PanelManager.Open<UIEquipmentBoxTooltipPanel>(static panel => panel.Show((EquipmentBoxData)new LootParams("EquipmentBox;Rare;MainWeapon;2").Data!)),
        ["Energy"] = static () => PanelManager.Open<UIShopResourcePanel>(static panel => panel.Show(EResource.Energy)),
        ["Cards"] = static () => PanelManager.Open<UIAdOfferPanel>(),
    };

    public override string Address => "Shop/Goods";

    public override string Shows => $"the shop: {string.Join(", ", Screens.Keys)}";

    public override void Build(SceneObject root, string address)
    {
        Host host = Host.Current;
        string[] words = RestOf(address).Split('/');
        host.Get<Architecture>().StartServices();
        Rewards.Grant([LootParams.Of(EResource.Gold, 48_200), LootParams.Of(EResource.Gem, 3_350), LootParams.Of(EResource.SilverKey, 2)]);
        // Written straight into the saves after the services have started, so no check-in is
        // claimed and no chest is opened for it.
        host.Get<DailyCheckinSave>().CurrentDay = 2;
        ChestsSave chests = host.Get<ChestsSave>();
        (chests.Saves[EChest.Golden].OpenCount, chests.Saves[EChest.Golden].TimeLastOpenAd) = (3, UtcClock.Now.AddHours(-30));
        // Leaves the count exactly ten short of HeroEvery, so that a tenfold opening stands right
        // before that mark.
        chests.Saves[EChest.Hero10].OpenCount = ChestService.HeroEvery - 10;

        root.Add(Backdrop.Create(world: 1));
        root.Add(PanelManager.CreateCanvas());
        root.Delay(0, Screens.GetValueOrDefault(words[0], Screens["Goods"]));
    }

    /// <summary>
    /// Pays with the gems granted in Build. Both the chest and the result are taken to be present:
    /// a kind that isn't found, or an opening that is refused, is not handled here.
    /// </summary>
    private static void Open(EChest kind)
    {
        ChestService chests = Host.Current.Get<ChestService>();
        ChestPresentation.Show(chests.OpenWithGems(chests.Find(kind)!)!);
    }

    /// <summary>
    /// Each text is a resource and its amount, such as "Gold;140".
    /// </summary>
    private static void Reveal<T>(EChest chest, params string[] resources)
        where T : UIChestRewardBasePanel
    {
        LootParams[] loot = [.. resources.Select(static text => LootParams.Of(new ResourceData(text)))];
        // The panel gets the loot twice: as a whole, and in chunks of one, so two resources become
        // two groups with one entry each.
        PanelManager.Create<T>().SetReward(chest, loot, [.. loot.Chunk(1)]);
    }
}
