using System.Text.Json.Serialization;

namespace Game.Data;

/// <summary>Which hero is lent to the player next, and when each may be lent again.</summary>
public sealed class TryHeroSaves : BaseDatasave
{
    private readonly ValueConfigSearch config = new("[HeroTries]Tries", "2;5;6;4;2");
    private readonly ValueConfigSearch maxTryCount = new("[HeroTries]MaxTriesInDay", 2);
    private List<EHero> allHeroTriesScenario = [];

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

    /// <summary>The hero on trial was taken at home and has not fought yet. The trial lasts until the first battle that this hero can fight.</summary>
    public bool IsLentForNextRun { get; set; }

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

    public void SetLentForNextRun(bool isLent)
    {
        if (IsLentForNextRun == isLent)
            return;

        IsLentForNextRun = isLent;
        Save();
    }

    public void RemoveTryHero(EHero hero)
    {
        Saves.Remove(hero);
        Save();
    }

    /// <summary>
    /// Records the trial of a hero, who is free again on the next day. The place in the list moves on only if he stood there.
    /// Does nothing for the picked hero.
    /// </summary>
    public void SetTried(EHero hero)
    {
        if (hero == User.Hero)
            return;

        IsTried = true;
        TryCount++;
        if (NextPosition(IsLocked) is >= 0 and var place && allHeroTriesScenario[place] == hero)
            TryInAllGame = place + 1;
        User.SetTryHero(hero);
        Saves.GetValueOrDefault(hero)?.SetNextTimeUnlock(UtcClock.Now.Date.AddDays(1));
        NextSessionNewHeroRecommend = EHero.None;
        Save();
    }

    public bool CanTriedHero() => DataManager.Features.IsTutorialOpen?.Invoke() != true;

    /// <summary>The next hero to lend, or none. Those who were tried today are passed over. Changes nothing.</summary>
    public EHero GetRecommendHero() => CanLend(NextSessionNewHeroRecommend) ? NextSessionNewHeroRecommend
        : NextPosition(Lendable) is >= 0 and var next ? allHeroTriesScenario[next] : EHero.None;

    /// <summary>Called when a run begins: fixes the recommendation. A list that has run out starts again with the following run.</summary>
    public void MoveOn()
    {
        DropUnlocked();
        (NextSessionNewHeroRecommend, TryInAllGame) = (GetRecommendHero(), Math.Max(NextPosition(IsLocked), 0));
        Save();
    }

    /// <summary>
    /// The hero to offer instead of the recommended one: the next in the list, from its end back to its start, that can be
    /// lent now; or none.
    /// </summary>
    public EHero GetRerollHero()
    {
        int position = allHeroTriesScenario.IndexOf(NextSessionNewHeroRecommend);
        return allHeroTriesScenario.Skip(position + 1).Concat(allHeroTriesScenario.Take(position))
            .FirstOrDefault(hero => hero != NextSessionNewHeroRecommend && CanLend(hero), EHero.None);
    }

    public void Recommend(EHero hero)
    {
        NextSessionNewHeroRecommend = hero;
        Save();
    }

    public override void Fix()
    {
        DropUnlocked();
        allHeroTriesScenario = [.. config.StringValue.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(ReadHero)];
        TryInAllGame = Math.Max(TryInAllGame, 0);
        MaxTryCountCache = maxTryCount.IntValue;
    }

    public override void NextDay()
    {
        IsTried = false;
        TryCount = 0;
        NextSessionNewHeroRecommend = EHero.None;
        Offer(hero => !User.IsUnlockHero(hero));
    }

    /// <summary>Kept, because the home screen's red dots ask again and again.</summary>
    private Predicate<EHero> Lendable => field ??= CanLend;

    private static bool IsLocked(EHero hero) => User.GetHero(hero) is { IsUnlocked: false };

    private bool CanLend(EHero hero) => IsLocked(hero) && Saves.GetValueOrDefault(hero)?.CanPick == true;

    /// <summary>An unknown entry reads as the first hero, who is always unlocked and therefore skipped.</summary>
    private EHero ReadHero(string entry)
    {
        if (!EnumText.TryParse(entry, out EHero hero))
            Logger.LogWarningOnce($"[{Key}] \"{entry}\" in the trial list is no hero and is skipped.");
        return hero;
    }

    private int NextPosition(Predicate<EHero> isWanted) => allHeroTriesScenario.FindIndex(Math.Clamp(TryInAllGame, 0, allHeroTriesScenario.Count), isWanted);

    private void DropUnlocked()
    {
        foreach (EHero unlocked in Saves.Keys.Where(User.IsUnlockHero).ToArray())
            Saves.Remove(unlocked);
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
