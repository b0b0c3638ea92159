using System.Text.Json.Serialization;

namespace Game.Data;

/// <summary>The player's account: identity, heroes, play statistics and purchases.</summary>
public sealed class UserSave() : BaseDatasave("User")
{
    /// <summary>The id of the signed-in account.</summary>
    public string? Id { get; set; }

    /// <summary>The account whose cloud copy this save was last matched with; only that copy may be replaced without asking.</summary>
    public string CloudAccount { get; set; } = "";

    /// <summary>
    /// The marks of that account's copies which this save knows: the last one, and the one before in case the last upload failed.
    /// Null in files of older versions, which remember only the account.
    /// </summary>
    public List<string>? CloudCopies { get; set; }

    public string PlayerName { get; set; } = $"Player{Dice.Range(1, 9_999_999)}";
    public long Experience { get; set; }
    public bool CanShowHeroSale { get; set; }

    /// <summary>Games that were finished.</summary>
    public int NumberPlayGame { get; set; }

    public int NumberBackMenu { get; set; }

    /// <summary>Games that were started.</summary>
    public int SessionGame { get; set; }

    public double OnlineTime { get; set; }

    /// <summary>Purchases.</summary>
    public int IAP_Count { get; set; }

    /// <summary>Rewarded ads that were watched to the end.</summary>
    public int IAA_Count { get; set; }

    public string GuildId { get; set; } = "";

    /// <summary>The account and guild database that <see cref="GuildId"/> belongs to.</summary>
    public string GuildHome { get; set; } = "";

    public bool IsLinkedMember { get; set; }

    /// <summary>The selected hero.</summary>
    public EHero Hero { get; set; }

    /// <summary>The hero on trial in this run, or none.</summary>
    public EHero TryHeroCurrent { get; set; } = EHero.None;

    public Dictionary<EHero, HeroSave> HeroSaves { get; set; } = AddMissing([]);

    [JsonPropertyName("iapBought")]
    public List<IAPSave> IAPBought { get; set; } = [];

    public bool IsFirstDie { get; set; }
    public bool CheckFirstDie { get; set; }

    /// <summary>Whether the next trial lends a hero, or else a gun.</summary>
    public bool IsTryHeroTurn { get; set; } = true;

    [JsonIgnore]
    public EHero HeroCurrent => TryHeroCurrent == EHero.None ? Hero : TryHeroCurrent;

    [JsonIgnore]
    public bool IsJoinedGuild => !string.IsNullOrEmpty(GuildId);

    /// <summary>The current hero's progress; a lent hero has the level and stars of the player's best one, whoever is picked meanwhile.</summary>
    public HeroSave GetHeroCurrent() => TryHeroCurrent == EHero.None
        ? HeroSaves[Hero]
        : new HeroSave { Type = TryHeroCurrent, Level = GetBestHero().Level, Star = GetBestHero().Star };

    public HeroSave GetBestHero() => HeroSaves.Values.MaxBy(static hero => (hero.Level, hero.Star))!;

    public HeroSave? GetHero(EHero hero) => HeroSaves.GetValueOrDefault(hero);

    public bool IsUnlockHero(EHero hero) => GetHero(hero)?.IsUnlocked == true;

    public int GetMaxLevelHero() => HeroSaves.Values.Max(hero => hero.Level);

    public int CountHeroUnlocked() => HeroSaves.Values.Count(hero => hero.IsUnlocked);

    public List<HeroSave> GetHeroesUnlocked() => [.. HeroSaves.Values.Where(hero => hero.IsUnlocked)];

    /// <summary>Whether the next trial lends a hero. If only one of the two kinds has something to lend, that one has the turn.</summary>
    public bool GetTurnGunOrHero()
    {
        bool hasHero = DataManager.Save.TryHero.GetRecommendHero() != EHero.None;
        bool hasGun = DataManager.Features.RecommendedGun?.Invoke() is { } gun && gun != -1;
        return hasHero == hasGun ? IsTryHeroTurn : hasHero;
    }

    public void SetId(string id) => Change(() => Id = id);

    public void SetCloudCopies(string account, params List<string> marks) => Change(() => (CloudAccount, CloudCopies) = (account, marks));

    public void SetPickHero(EHero hero) => Change(() => Hero = hero);

    /// <summary>None ends the trial.</summary>
    public void SetTryHero(EHero hero) => Change(() => TryHeroCurrent = hero);

    public void UnlockHero(EHero hero)
    {
        Change(HeroSaves[hero].Unlocked);
        Messenger.Broadcast(EventKey.Action_UnlockHero, hero);
    }

    public void UpgradeLevelHero(EHero hero)
    {
        Change(HeroSaves[hero].UpgradeLevel);
        Messenger.Broadcast(EventKey.Action_UpgradeHeroLevel);
    }

    public void UpgradeStarHero(EHero hero) => Change(HeroSaves[hero].UpgradeStar);

    public void AddExp(long exp)
    {
        Change(() => Experience += exp);
        DataManager.Features.Player?.AddExp(exp);
    }

    public void BuyIAP(string product, string transaction = "") => Change(() =>
    {
        IAPBought.Add(IAPSave.Buy(product, transaction));
        IAP_Count++;
    });

    /// <summary>Whether the goods of this store transaction are in the save.</summary>
    public bool HasTransaction(string transaction) => transaction != "" && IAPBought.Exists(purchase => purchase?.Transaction == transaction);

    public void WatchIAA() => Change(() => IAA_Count++);

    public void Play() => Change(() => NumberPlayGame++);

    public void PlaySession() => Change(() => SessionGame++);

    /// <summary>An empty id leaves the guild.</summary>
    public void JoinGuild(string guild, string home = "") => Change(() => (GuildId, GuildHome, IsLinkedMember) = (guild, home, true));

    public void SetGunOrHeroTurn() => Change(() => IsTryHeroTurn = !IsTryHeroTurn);

    /// <summary>Takes back a lent hero, unless the run can be resumed or has not begun yet.</summary>
    public override void Fix()
    {
        CanShowHeroSale = false;
        bool hasRun = DataManager.Save.Datasaves.OfType<DungeonSessionSave>().Any(run => run is { IsPlaying: true } and not TowerSessionSave);
        if (!hasRun && !DataManager.Save.TryHero.IsLentForNextRun)
            SetTryHero(EHero.None);
    }

    /// <summary>Heroes that this file does not know yet are locked; the first one never is.</summary>
    protected internal override void Complete()
    {
        AddMissing(HeroSaves).Remove(EHero.None);
        Experience = Math.Max(0, Experience);
        if (Hero == EHero.None)
            Hero = EHero.NormalHero;
        foreach (HeroSave hero in HeroSaves.Values)
            (hero.Level, hero.Star) = (Math.Clamp(hero.Level, 0, HeroSave.MostSteps), Math.Clamp(hero.Star, 0, HeroSave.MostSteps));
    }

    private static Dictionary<EHero, HeroSave> AddMissing(Dictionary<EHero, HeroSave> saves)
    {
        foreach (EHero hero in EnumCollection.AllHeroes)
        {
            saves.TryAdd(hero, new HeroSave { IsUnlocked = hero == EHero.NormalHero });
            saves[hero].Type = hero;
        }

        return saves;
    }

    private void Change(Action change)
    {
        change();
        Save();
    }
}
