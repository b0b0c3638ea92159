using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>Supplies the mine's tools: the first ones, refills by ad, and the picks that come back with time.</summary>
public sealed class QuagmireServices(QuagmireGameSave save, ResourcesSave wallet, PlayerContext player) : Service
{
    private readonly ValueConfigSearch timeRecharge_Hoek_Origin = new("Time_Recharge_Hoek", 600);
    private readonly ValueConfigSearch firstUnits = new("[Quagmire]First_Units", "5;2;2");
    private readonly ValueConfigSearch adsClaimValue = new("[Quagmire]Ad_Units", "1;1;1");

    /// <summary>The start of the running interval; null until the time away has been counted.</summary>
    private DateTime? intervalStart;

    public int CapacityHoek => (int)player.GetStatValue(StatKey.HoekStorage);

    /// <summary>The seconds in which one pick comes back; 0 or less when none ever does.</summary>
    public int TimeRecharge_Hoek => (int)((1 - (decimal)player.GetStatValue(StatKey.HoekReduceTime)) * timeRecharge_Hoek_Origin.IntValue);

    /// <summary>The whole seconds until the next pick; -1 while none is coming.</summary>
    public int TimeCooldownRecharge => IsFull || TimeRecharge_Hoek <= 0 || intervalStart is not { } start ? -1 : Math.Clamp(TimeRecharge_Hoek - (int)SecondsSince(start), 1, TimeRecharge_Hoek);

    private double Picks => wallet.GetResource(EResource.Hoek);

    private bool IsFull => Picks >= CapacityHoek;

    public int AdsLeft(EQuagmireBooster booster) => save.GetLeftAdBooster(booster);

    public int AdsClaimValue(EQuagmireBooster booster) => (int)adsClaimValue.FloatsArray.ElementAtOrDefault((int)booster);

    /// <summary>Call it when the ad has paid out. Returns what was credited.</summary>
    public List<LootParams> RefillByAd(EQuagmireBooster booster)
    {
        if (AdsLeft(booster) <= 0)
            return [];

        save.WatchAds(booster);
        return Rewards.Grant(LootParams.Of(booster.GetResource(), AdsClaimValue(booster)));
    }

    public override void OnInit() => player.Initialized += () => intervalStart = null;

    public override void OnStart() => OnUpdate();

    public override void OnUpdate()
    {
        if (!save.IsLoaded)
            GrantFirstTools();

        if (IsFull)
            KeepFull();
        else if (TimeRecharge_Hoek > 0)
            Recharge();
    }

    private static double SecondsSince(DateTime moment) => (UtcClock.Now - moment).TotalSeconds;

    private void GrantFirstTools()
    {
        save.IsLoaded = true;
        save.Save();
        Rewards.Grant(Enum.GetValues<EQuagmireBooster>().Zip(firstUnits.FloatsArray, static (tool, units) => LootParams.Of(tool.GetResource(), units)));
    }

    /// <summary>The interval starts anew in every frame, so a whole one passes after the first pick is spent.</summary>
    private void KeepFull()
    {
        if (Picks != CapacityHoek)
#pragma warning disable RS0030 // The picks are filled up, not rewarded.
            wallet.SetResource(EResource.Hoek, CapacityHoek);
#pragma warning restore RS0030
        intervalStart = save.LastTimeClaimHoek = UtcClock.Now;
    }

    /// <summary>The time in which the game was closed counts only if it fills the picks completely. Otherwise it adds none, and only the rest of its last interval is kept.</summary>
    private void Recharge()
    {
        if (save.LastTimeClaimHoek > UtcClock.Now || intervalStart > UtcClock.Now)
            RestartInterval();

        double seconds = SecondsSince(intervalStart ?? save.LastTimeClaimHoek);
        if (Picks + seconds / TimeRecharge_Hoek >= CapacityHoek)
        {
            KeepFull();
            save.Save();
        }
        else if (intervalStart == null)
        {
            intervalStart = UtcClock.Now.AddSeconds(-(seconds % TimeRecharge_Hoek));
        }
        else if (seconds >= TimeRecharge_Hoek)
        {
            RestartInterval();
            Rewards.Grant(LootParams.Of(EResource.Hoek, 1));
        }
    }

    private void RestartInterval()
    {
        intervalStart = save.LastTimeClaimHoek = UtcClock.Now;
        save.Save();
    }
}
