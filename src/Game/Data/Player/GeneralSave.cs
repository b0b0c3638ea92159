using System.Text.Json.Serialization;
using Game.Core;

namespace Game.Data;

/// <summary>Settings of the player, dates and counters that belong to no feature.</summary>
public sealed class GeneralSave() : BaseDatasave("General"), IPlayerSwitches
{
    private static readonly TimeSpan guildWait = TimeSpan.FromHours(8);

    public bool IsOnSFX { get; set; } = true;
    public bool IsOnMusic { get; set; } = true;
    public bool IsOnVibrate { get; set; } = true;
    public bool IsHDR { get; set; } = Preferences.Get("HDR", 0) == 1;

    /// <summary>When the last new day began.</summary>
    public DateTime LastTimeOut { get; set; } = UtcClock.Now;

    /// <summary>
    /// The newest date that the save has seen. It changes in every frame and is written with the next change. Files of older versions
    /// hold only the date of the last new day.
    /// </summary>
    [SavedLater]
    public DateTime LatestDate { get => field > LastTimeOut ? field : LastTimeOut; set; }

    public bool IsSetTimeEndDay { get; set; }

    /// <summary>Battles played.</summary>
    public int PlaySession { get; set; }

    public bool IsGameTutFinished { get; set; }

    /// <summary>Seconds of play. It changes in every frame and is written with the next change.</summary>
    [SavedLater]
    public double TimeOnline { get; set; }

    public DateTime DateFirstTime { get; set; } = UtcClock.Now;

    /// <summary>Flags and counters by name, such as the boss introductions that were shown.</summary>
    [SavedLater]
    public Dictionary<string, int> IntDictionary { get; set; } = [];

    public bool IsPickFirstBuff { get; set; }
    public int DayLogin { get; set; }
    public DateTime LastTimeLeftGuild { get; set; } = DateTime.SpecifyKind(DateTime.MinValue, DateTimeKind.Utc);
    public DateTime LastUpdateLoadoutTime { get; set; } = UtcClock.Now;

    /// <summary>False during the waiting time after leaving a guild.</summary>
    [JsonIgnore]
    public bool CanJoinGuild => TimeToJoinGuild <= TimeSpan.Zero;

    /// <summary>Negative once the wait is over. A date in the future means that the clock was wrong, and causes no wait.</summary>
    [JsonIgnore]
    public TimeSpan TimeToJoinGuild => LastTimeLeftGuild > UtcClock.Now ? TimeSpan.Zero : guildWait - (UtcClock.Now - LastTimeLeftGuild);

    public void SetLastTimeLeftGuild()
    {
        LastTimeLeftGuild = UtcClock.Now;
        Save();
    }

    public void SetLastTimeOut()
    {
        LastTimeOut = UtcClock.Now;
        Save();
    }

    public void SetFirstPickBuff()
    {
        IsPickFirstBuff = true;
        Save();
    }

    public void UpdateLoadoutTime()
    {
        LastUpdateLoadoutTime = UtcClock.Now;
        Save();
    }

    /// <summary>Written with the next change.</summary>
    public void SetInt(string key, int value) => IntDictionary[key] = value;

    public int GetInt(string key, int defaultValue) => IntDictionary.GetValueOrDefault(key, defaultValue);

    /// <summary>0 on the first day, and while the clock is set to a time before it.</summary>
    public int CalculateDayFromLogin() => Math.Max(0, (UtcClock.Now - DateFirstTime).Days);
}
