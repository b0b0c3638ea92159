/*
 * Plays a seeded customer of the shop for the kill trials. The constructor starts a host on the
 * given folder, opens the offers and grants the starting goods; each Step then makes one exchange
 * and works through the screens it leaves. Holdings turns the current save into text, and
 * HoldingsAfterRestart does so after a new start from a folder. Much of the state is reached
 * through the statics of DataManager and PanelManager, so a host must be running first.
 */
using Bench.Money;
using Engine;
using Game.App;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.Online;
using Game.UI;
using Viewer;

namespace Bench.Shop;

/// <summary>A rich player who opens, buys and claims at random, and sits through the screens that follow.</summary>
internal sealed class Shopper : IKillablePlayer<Shopper>
{
    private readonly Host host;
    /// <summary>
    /// Choices come from this one sequence, so an added, removed or moved draw changes all later
    /// steps of a seed.
    /// </summary>
    private readonly RandomSource dice;

    /// <summary>The seed decides all steps and all loot.</summary>
    public Shopper(ulong seed, string folder)
    {
        (host, dice) = (Start(seed, folder), new RandomSource(seed));
        AllOffers.Open(host);
        Rewards.Grant(LootParams.Of(EResource.Energy, 100));
        Rewards.Grant([LootParams.Of(EResource.Gem, 100_000), LootParams.Of(EResource.SilverKey, 20), LootParams.Of(EResource.HeroKey, 20), LootParams.Of(EResource.PigCoin, 300)]);
        foreach (PlayGiftEntity _ in host.Get<PlayGiftTable>().Rows)
            DataManager.Save.User.Play();
        host.Frame();
        // Ends the setup with a flush, before the first Step can spend any of the starting goods.
        DataManager.Save.Flush();
    }

    /// <summary>Frames take a little real time, so that a kill can strike anywhere.</summary>
    public bool IsPaced { get; init; }

    public static Shopper Start(ulong seed, string folder, bool isPaced) => new(seed, folder) { IsPaced = isPaced };

    /// <summary>What a save holds once the purchases that were paid and not yet granted have been delivered.</summary>
    public static string HoldingsAfterRestart(string folder)
    {
        using Host host = Start(seed: 1, folder);
        // Pending purchases need running time to be delivered, so this second has to pass before
        // the holdings are read.
        host.Run(1);
        return DataManager.Save.Lost.Count > 0 ? "a section was lost" : Holdings();
    }

    /// <summary>Goods and records. Materials are summed by kind, since a delivery at the next start draws them anew.</summary>
    public static string Holdings()
    {
        DatasaveManager saves = DataManager.Save;
        DailyCheckinSave checkin = saves.Get<DailyCheckinSave>();
        OffersSave offers = saves.Get<OffersSave>();
        // Groups a resource under its own key and anything else under its kind. Two materials of
        // one kind with 3 and 4 pieces become one entry of 7, so it does not matter which of them
        // a delivery drew.
        IEnumerable<string> wallet = saves.Resources.Resources
            .GroupBy(static amount => new ResourceData(amount.Key, 0).LootType is var kind and not ELootType.Resource ? $"{kind}" : $"{amount.Key}")
            .Select(static group => $"{group.Key} {group.Sum(static amount => amount.Value)}");
        IEnumerable<int> records =
        [
            .. saves.Get<ChestsSave>().Saves.Values.SelectMany(static chest => (int[])[chest.OpenCount, chest.AdLimit]),
            .. offers.GemSave.Items.Concat(offers.GoldSave.Items).Concat(offers.OfferDungeon.Items).Select(static pack => pack.BoughtCount),
            checkin.CurrentDay, checkin.IsClaim || checkin.IsClaimX2 ? 1 : 0, saves.Get<SubscriptionSaves>().CanReward ? 1 : 0,
            saves.Get<PlayGiftSaves>().Saves.Count, saves.Get<PiggyBanksSave>().PiggyCurrent, saves.Get<BundleLimitedSaves>().Saves.Count,
            saves.Get<PiggyBanksSave>().Current?.Claimed.Count(static claim => claim.Value) ?? 0,
            saves.User.IAP_Count, saves.User.GetHeroesUnlocked().Count(), saves.Inventory.Saves.Count, EquipmentBoxes.Count,
        ];
        // The wallet is sorted, so equal goods give equal text whatever the order in the save. The
        // records are bare numbers known only by their position, so texts can be compared only if
        // the same list built them.
        return $"{string.Join(", ", wallet.Order())}; {string.Join(' ', records)}";
    }

    /// <summary>One exchange, and the screens after it up to the next choice.</summary>
    public void Step()
    {
        // An equipment box left on top by the step before is claimed now, in place of a new act.
        // This puts a step boundary between getting a box and claiming it.
        if (PanelManager.Instance!.Top is UIRewardEquipmentBoxPanel)
            MoneyGame.TryPress("ButtonClaim");
        else
            Act();
        do
        {
            Play(frames: dice.Range(2, 12));
            // Closes the top screen only after it has had some frames, one screen a round. A box
            // panel is never closed here: the loop goes on until it can be claimed, and leaves it
            // to the next Step.
            if (PanelManager.Instance.Top is { } top and not UIRewardEquipmentBoxPanel)
                top.Close();
        }
        while (PanelManager.Instance.Top is not (null or UIRewardEquipmentBoxPanel { CanClaim: true }));
    }

    public void Dispose() => host.Dispose();

    private static Host Start(ulong seed, string folder)
    {
        Host host = Startup.Start(new HostOptions { Seed = seed, Folder = folder });
        // Step reads PanelManager.Instance and the acts open panels, so the canvas has to be in
        // the scene before the first step.
        Scenes.Current.Add(PanelManager.CreateCanvas());
        DataManager.Save.FixData();
        MoneyGame.StartServices(host);
        return host;
    }

    private void Act()
    {
        ChestService chests = host.Get<ChestService>();
        // Drawn at every act, even if the one picked below needs no chest. The draws inside the
        // lambdas happen only when their act is picked.
        ChestEntity chest = dice.Pick(host.Get<ChestTable>().Rows);
        ShopResourceService energy = host.Get<ShopResourceService>();
        // Purchase stands three times among the 14 entries, which gives it three of 14 chances.
        Action[] acts =
        [
            () => Reveal(chests.OpenWithGems(chest)),
            () => Reveal(chests.OpenWithKey(chest)),
            () => Reveal(chests.OpenWithAd(chest)),
            () => Show(host.Get<PackService>().Buy(dice.Pick(host.Get<OfferGoldTable>().Rows))),
            () => Show(energy.Buy(energy.Find(EResource.Energy)!)),
            () => Show(dice.Chance(0.5f) ? host.Get<DailyCheckinService>().ClaimX2() : host.Get<DailyCheckinService>().Claim()),
            () => Show(host.Get<PlayGiftService>().Claim(dice.Pick(host.Get<PlayGiftTable>().Rows).Id)),
            () => Show(host.Get<PiggyBankServices>().ClaimFree()),
            () => Show(host.Get<SubscriptionService>().ClaimDaily()),
            () => Show(Rewards.Grant(new LootParams("EquipmentBox;Rare;Random;2"))),
            DataManager.Save.NextDay,
            Purchase,
            Purchase,
            Purchase,
        ];
        dice.Pick(acts)();
    }

    /// <summary>Buys any product that is on offer.</summary>
    private void Purchase()
    {
        IAPManager store = host.Get<IAPManager>();
        // Sales start before the products are filtered, because CanBuy must see them as running.
        AllOffers.StartSales(host);
        string context = host.Get<PiggyBankServices>().Round.ToContext();
        string product = dice.Pick<string>([.. host.Get<PurchaseGrants>().Products.Where(id => store.CanBuy(id, context))]);
        // Set by whatever answer the store gives, as its value is ignored, so a refusal ends the
        // wait too. Until then each round plays one frame and tries the store's button.
        bool isAnswered = false;
        store.BuyProduct(product, context, _ => isAnswered = true);
        while (!isAnswered)
        {
            Play(frames: 1);
            MoneyGame.TryPress("ButtonStoreGet");
        }
    }

    private static void Reveal(ChestOpening? opening)
    {
        // Null means that the exchange gave nothing, so no screen follows.
        if (opening != null)
            ChestPresentation.Show(opening);
    }

    private static void Show(List<LootParams>? loot)
    {
        if (loot is { Count: > 0 })
            PanelManager.ShowRewards(loot, isLoot: false);
    }

    private void Play(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            // Each frame is 0.1 s of game time. The pause below adds real time only and draws no
            // dice.
            host.Frame(0.1);
            if (IsPaced)
                Thread.Sleep(1);
        }
    }
}
