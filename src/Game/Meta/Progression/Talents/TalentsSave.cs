using Game.Data;

namespace Game.Meta;

/// <summary>The levels of the player's talents, and the board that was paid for and still waits for a pick.</summary>
public sealed class TalentsSave() : BaseDatasave("Talent")
{
    /// <summary>Levels by talent id. A talent without an entry is not owned.</summary>
    public Dictionary<int, int> Talents { get; set; } = [];

    /// <summary>The number of upgrades taken so far; it selects the next price.</summary>
    public int Time { get; set; }

    /// <summary>The ids on the reels; empty while no board is open.</summary>
    public List<int> Board { get; set; } = [];

    /// <summary>Each board has one reroll by ad.</summary>
    public bool IsAdRerollUsed { get; set; }

    public int GetLevelTalent(int id) => Talents.GetValueOrDefault(id);

    /// <summary>Raises a talent by one level and closes the board.</summary>
    public void ClaimTalent(int id)
    {
        Talents[id] = GetLevelTalent(id) + 1;
        Time++;
        Board = [];
        IsAdRerollUsed = false;
        Save();
    }

    public override void Fix() => Time = Math.Max(Time, 0);
}
