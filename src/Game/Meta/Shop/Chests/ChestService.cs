using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>Opens chests. Each method checks, pays, draws, credits and counts in one call, and returns null if it is not available.</summary>
public sealed class ChestService(ChestTable table, ChestsSave saves, ResourcesSave wallet, HeroTable heroes) : Service
{
    public const int EpicEvery = 10;
    public const int HeroEvery = 50;

    private const string FirstSilverItem = "Kunai";
    private const string FirstGoldenItem = "BoneArmor";

    /// <summary>The kind's row, or null when the shop does not sell it.</summary>
    public ChestEntity? Find(EChest kind) => table.Get(kind) is { IsSold: true } chest ? chest : null;

    public int AdsLeft(ChestEntity chest) => saves.Saves[chest.Type].AdLimit;

    public bool HasAdsLeft(ChestEntity chest) => chest.HasAd && AdsLeft(chest) is > 0 or ChestEntity.None;

    /// <summary>A save from a device whose clock was ahead may hold an opening in the future, which causes no wait.</summary>
    public TimeSpan AdCooldown(ChestEntity chest)
    {
        TimeSpan cooldown = TimeSpan.FromSeconds(chest.TimeRewardAd);
        TimeSpan elapsed = UtcClock.Now - saves.Saves[chest.Type].TimeLastOpenAd;
        return elapsed >= TimeSpan.Zero && elapsed < cooldown ? cooldown - elapsed : TimeSpan.Zero;
    }

    public bool CanOpenFreeAd(ChestEntity chest) => HasAdsLeft(chest) && AdCooldown(chest) == TimeSpan.Zero;

    public bool CanOpenGem(ChestEntity chest) => chest.HasGemPrice && wallet.HasResource(chest.CurrencyCost);

    public bool CanOpenKey(ChestEntity chest) => chest.HasKey && wallet.HasResource(chest.KeyCost);

    /// <summary>Whether any chest opens without gems.</summary>
    public bool HasFreeChest()
    {
        for (int i = 0; i < table.Size; i++)
        {
            if (table.Rows[i] is { IsSold: true } chest && (CanOpenKey(chest) || CanOpenFreeAd(chest)))
                return true;
        }

        return false;
    }

    /// <summary>The number of chests up to and including the next guaranteed Epic item or hero.</summary>
    public int ChestsToGuarantee(ChestEntity chest)
    {
        int every = chest.Single == EChest.Hero ? HeroEvery : EpicEvery;
        return every - saves.Saves[chest.Type].OpenCount % every;
    }

    public ChestOpening? OpenWithGems(ChestEntity chest) => chest.HasGemPrice && wallet.TryPay(chest.CurrencyCost) ? Open(chest) : null;

    public ChestOpening? OpenWithKey(ChestEntity chest) => chest.HasKey && wallet.TryPay(chest.KeyCost) ? Open(chest) : null;

    /// <summary>Call it when an ad has been watched.</summary>
    public ChestOpening? OpenWithAd(ChestEntity chest)
    {
        if (!CanOpenFreeAd(chest))
            return null;

        ChestBaseSave save = saves.Saves[chest.Type];
        if (save.AdLimit > 0)
            save.AdLimit--;
        save.TimeLastOpenAd = UtcClock.Now;
        return Open(chest);
    }

    private ChestOpening Open(ChestEntity chest)
    {
        ChestBaseSave save = saves.Saves[chest.Type];
        List<List<LootParams>> credited = [];
        for (int i = 0; i < chest.NumberOpen; i++)
            credited.Add(Rewards.Grant(Draw(chest, number: ++save.OpenCount)));
        save.OpenTime++;
        saves.Save();

        OpenChestMission(chest);
        return new ChestOpening(chest.Type, credited);
    }

    /// <summary>The content of the kind's n-th chest, counted from 1.</summary>
    private List<LootParams> Draw(ChestEntity chest, int number)
    {
        List<LootParams> loot = chest.GetReward();
        LootParams? item = loot.Find(static one => one.Data is EquipmentData);
        switch (chest.Single)
        {
            case EChest.Silver or EChest.Golden when number == 1:
                item?.Data = new EquipmentData(chest.Single == EChest.Silver ? FirstSilverItem : FirstGoldenItem, ERarity.UnCommon, level: 0);
                break;
            case EChest.Golden when number % EpicEvery == 0 && item?.Data is EquipmentData { Rarity: < ERarity.Epic } drawn:
                item.Data = new EquipmentData(drawn.IdString, ERarity.Epic, level: 0);
                break;
            case EChest.Hero when number % HeroEvery == 0:
                // Crediting turns a hero that the player owns into fragments.
                return [new LootParams(ELootType.Hero, new HeroData(Dice.Pick(heroes.Rows).TypeHero)), .. loot.Skip(1)];
        }

        return loot;
    }

    /// <summary>Counts each opened chest for quests and achievements.</summary>
    private static void OpenChestMission(ChestEntity chest)
    {
        EventKey opened = chest.Single switch
        {
            EChest.Silver => EventKey.Action_OpenSilverChest,
            EChest.Golden => EventKey.Action_OpenGoldenChest,
            _ => EventKey.Action_OpenHeroChest,
        };
        for (int i = 0; i < chest.NumberOpen; i++)
            Messenger.Broadcast(opened);
    }
}
