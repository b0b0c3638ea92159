using Game.Battle;
using Game.Core;
using Game.Data;

namespace Game.Guilds;

/// <summary>The guild events of a member, and the start of their plays. A player without a guild has no events.</summary>
public sealed class GuildEventServices(GameGuildEventSaves save, DatabaseManager tables, UserSave user, LevelStarter levels, ShortTermMemoryService memories) : Service
{
    private readonly List<GuildEventItem> events = [];

    public GameGuildEventSaves Save => save;

    /// <summary>Today's event first, then the others in the order in which they start.</summary>
    public IReadOnlyList<GuildEventItem> GuildEvents => [.. events.OrderByDescending(static item => item.IsActive).ThenBy(static item => item.TimeActive)];

    public void InitEvent()
    {
        DeleteEvents();
        events.AddRange(tables.Guild.EventTable.Rows.Select(row => new GuildEventItem(save, row)));
    }

    public void DeleteEvents() => events.Clear();

    public GuildEventItem? GetItem(int id) => events.Find(item => item.Id == id);

    public EGuildPlay CanPlay(int eventId, PlayType type, EHero hero)
    {
        if (GetItem(eventId) is not { } item || !levels.CanStart(GameMode.GuildEvent) || (type == PlayType.Mine && !user.IsUnlockHero(hero)))
            return EGuildPlay.Unavailable;
        if (!item.IsActive)
            return EGuildPlay.NotToday;
        if (item.Event.IsPlayed(type, hero))
            return EGuildPlay.HeroPlayed;
        return type == PlayType.Friend && item.Event.AttemptAvailable <= 0 ? EGuildPlay.NoAttempts : EGuildPlay.Allowed;
    }

    /// <summary>Checks, records and starts a play in one call. If its battle cannot be built, the play is refunded.</summary>
    public EGuildPlay Play(int eventId, PlayType type, HeroGameplayDataModel hero)
    {
        if (CanPlay(eventId, type, hero.Hero) is not EGuildPlay.Allowed and var refusal)
            return refusal;

        GuildEventItem item = GetItem(eventId)!;
        HeroSelectedData play = new() { Hero = hero.Hero, Type = type };
        item.Event.AddHeroSelected(play);
        if (type == PlayType.Friend)
            item.Event.AttemptAvailable--;
        save.Save();

        memories.Remember(new HeroGameplayDataMemory(hero));
        levels.StartLevel(GameMode.GuildEvent, item.Config.DungeonId, failed: () => GiveBack(item.Event, play));
        return EGuildPlay.Allowed;
    }

    /// <summary>The play may be gone already if a new day has reset the list meanwhile.</summary>
    private void GiveBack(EventGuildDataSave entry, HeroSelectedData play)
    {
        memories.Forget<HeroGameplayDataMemory>();
        if (entry.SelectedHeroes.Remove(play) && play.Type == PlayType.Friend)
            entry.AttemptAvailable++;
        save.Save();
    }
}
