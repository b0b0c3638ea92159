using Game.Core;
using Game.Data;
using Game.Online;

namespace Game.Guilds;

/// <summary>
/// A guild event and its place in the week. The three events take turns from Monday on, so the first one has both Sunday and
/// Monday. All values are computed from the clock, so nothing has to be updated at midnight.
/// </summary>
public sealed class GuildEventItem(GameGuildEventSaves saves, GuildEventConfigEntity config)
{
    private const int EventsInTurn = 3;
    private const int DaysInWeek = 7;

    public int Id => config.Id;

    public GuildEventConfigEntity Config => config;

    public EventGuildDataSave Event => saves.Get(Id);

    public bool IsActive => IsOn(UtcClock.Now);

    /// <summary>The last instant of today.</summary>
    public static DateTime EndDate => UtcClock.Now.EndOfDay();

    /// <summary>The start of its next day after today.</summary>
    public DateTime TimeActive
    {
        get
        {
            DateTime day = UtcClock.Now.Date.AddDays(1);
            for (int tried = 1; tried < DaysInWeek && !IsOn(day); tried++)
                day = day.AddDays(1);
            return day;
        }
    }

    /// <summary>Until it ends if it is active, and otherwise until it starts.</summary>
    public TimeSpan TimeRemaining => (IsActive ? EndDate : TimeActive) - UtcClock.Now;

    /// <summary>Always false for a borrowed hero, because another member may lend the same hero.</summary>
    public bool IsPlayed(PlayType type, EHero hero) => type == PlayType.Mine && Event.IsPlayed(type, hero);

    /// <param name="members">The number of guild members. Borrowed plays count only if there is another member to borrow from.</param>
    public int PlaysLeft(int members) => Event.GetLeft() + (members > 1 ? Math.Max(Event.AttemptAvailable, 0) : 0);

    private bool IsOn(DateTime day) => DateTimeExtensions.TryGetDayOfWeek(day.DayOfWeek) % EventsInTurn == Id;
}
