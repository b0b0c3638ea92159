using System.Text.Json.Serialization;

namespace Game.Data;

/// <summary>Which hero is lent to the player next, and when each may be lent again.</summary>
public sealed class TryHeroSaves : BaseDatasave
{
    private static readonly TimeSpan cooldownTime = TimeSpan.FromHours(24);

    private readonly ValueConfigSearch config = new("[HeroTries]Tries", "2;5;6;4;2");
    private readonly ValueConfigSearch maxTryCount = new("[HeroTries]MaxTriesInDay", 2);
    private List<EHero> order = [];

    public TryHeroSaves()
        : base("TryHero") => Offer(_ => true);

    /// <summary>A hero was tried today.</summary>
    public bool IsTried { get; set; }

    /// <summary>Heroes that can be lent.</summary>
    public Dictionary<EHero, TryHeroSave> Saves { get; set; } = [];

    /// <summary>Trials today.</summary>
    public int TryCount { get; set; }

    /// <summary>The place in the configured order.</summary>
    public int TryInAllGame { get; set; }

    public bool IsFreeHeroForFirstTime { get; set; }
    public EHero NextSessionNewHeroRecommend { get; set; } = EHero.None;

    public EHero HeroRecommend => NextSessionNewHeroRecommend;

    /// <summary>Trials a day, as read when the game started.</summary>
    [JsonIgnore]
    public int MaxTryCountCache { get; private set; } = 2;

    private static UserSave User => DataManager.Save.User;

    public void FreeFirstTime()
    {
        IsFreeHeroForFirstTime = true;
        Save();
    }

    public void RemoveTryHero(EHero hero)
    {
        Saves.Remove(hero);
        Save();
    }

    /// <summary>The player takes the hero along; his own one counts for nothing.</summary>
    public void SetTried(EHero hero)
    {
        if (hero == User.Hero)
            return;

        IsTried = true;
        TryCount++;
        TryInAllGame++;
        User.SetTryHero(hero);
        Saves.GetValueOrDefault(hero)?.SetNextTimeUnlock(UtcClock.Now + cooldownTime);
        NextSessionNewHeroRecommend = EHero.None;
        Save();
    }

    public bool CanTriedHero() => DataManager.Features.IsTutorialOpen?.Invoke() != true;

    /// <summary>The next hero to lend, or none.</summary>
    public EHero GetRecommendHero()
    {
        foreach (EHero unlocked in Saves.Keys.Where(User.IsUnlockHero).ToArray())
            RemoveTryHero(unlocked);

        if (User.IsUnlockHero(NextSessionNewHeroRecommend))
            NextSessionNewHeroRecommend = EHero.None;
        if (NextSessionNewHeroRecommend != EHero.None)
            return NextSessionNewHeroRecommend;

        if (TryInAllGame < order.Count)
        {
            while (TryInAllGame < order.Count && User.IsUnlockHero(order[TryInAllGame]))
                TryInAllGame++;
            NextSessionNewHeroRecommend = TryInAllGame < order.Count ? order[TryInAllGame] : EHero.None;
        }
        else if (order.Count > 0)
        {
            TryInAllGame %= order.Count;
        }

        Save();
        return NextSessionNewHeroRecommend;
    }

    public override void Fix()
    {
        foreach (EHero unlocked in Saves.Keys.Where(User.IsUnlockHero).ToArray())
            Saves.Remove(unlocked);

        order = [.. config.StringValue.Split(';').Select(number => EnumText.Parse<EHero>(number))];
        MaxTryCountCache = maxTryCount.IntValue;
    }

    public override void NextDay()
    {
        IsTried = false;
        TryCount = 0;
        NextSessionNewHeroRecommend = EHero.None;
        Offer(hero => !User.IsUnlockHero(hero));
    }

    private void Offer(Predicate<EHero> canBeLent) => Saves = Enum.GetValues<EHero>()
        .Where(hero => hero != EHero.None && canBeLent(hero))
        .ToDictionary(hero => hero, hero => new TryHeroSave { Hero = hero, NextTimeUnlock = UtcClock.Now });
}

/// <summary>When a hero can be lent again.</summary>
public sealed class TryHeroSave
{
    public EHero Hero { get; set; }
    public DateTime NextTimeUnlock { get; set; }

    [JsonIgnore]
    public bool CanPick => NextTimeUnlock <= UtcClock.Now && !DataManager.Save.User.IsUnlockHero(Hero);

    /// <summary>The caller saves the section.</summary>
    public void SetNextTimeUnlock(DateTime time) => NextTimeUnlock = time;
}
