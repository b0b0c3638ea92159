using Game.Data;

namespace Game.Guilds;

/// <summary>Today's plays of one guild event; an entry of <see cref="GameGuildEventSaves"/>.</summary>
public sealed class EventGuildDataSave
{
    public int Id { get; set; }

    /// <summary>The plays with a borrowed hero that are left today.</summary>
    public int AttemptAvailable { get; set; }

    /// <summary>In the order in which they were played.</summary>
    public List<HeroSelectedData> SelectedHeroes { get; set; } = [];

    public void Reset()
    {
        SelectedHeroes = [];
        AttemptAvailable = DataManager.Base.Guild.EventTable.Get(Id)?.Attempt ?? 0;
    }

    public void AddHeroSelected(HeroSelectedData play) => SelectedHeroes.Add(play);

    public int GetAllGuildPoint()
    {
        int points = 0;
        foreach (HeroSelectedData play in SelectedHeroes)
            points += play.GuildPointClaimed;
        return points;
    }

    public HeroSelectedData? GetHeroLatest() => SelectedHeroes.LastOrDefault();

    public bool IsPlayed(PlayType type, EHero hero)
    {
        foreach (HeroSelectedData play in SelectedHeroes)
        {
            if (play.Type == type && play.Hero == hero)
                return true;
        }

        return false;
    }

    /// <summary>How many of the player's own heroes have not fought today.</summary>
    public int GetLeft()
    {
        int left = 0;
        foreach ((EHero hero, HeroSave save) in DataManager.Save.User.HeroSaves)
        {
            if (save.IsUnlocked && !IsPlayed(PlayType.Mine, hero))
                left++;
        }

        return left;
    }
}
