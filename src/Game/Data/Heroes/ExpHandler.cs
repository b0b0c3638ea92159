namespace Game.Data;

/// <summary>Turns a running total of experience into a level.</summary>
public sealed class ExpHandler
{
    private readonly IReadOnlyList<long> expRequire;
    private long total;

    /// <param name="totalExpAmount">The total so far.</param>
    /// <param name="expRequire">The total at which each level begins, level 1 first.</param>
    public ExpHandler(long totalExpAmount, IReadOnlyList<long> expRequire)
    {
        this.expRequire = expRequire;
        total = totalExpAmount;
        CurrentLevel = 1;
        CurrentLevel = CalculateLevel(totalExpAmount);
    }

    /// <summary>The level before and the new one.</summary>
    public event Action<int, int>? OnLevelChanged;

    public event Action<long>? OnExpChanged;

    public int MaxLevel => expRequire.Count;

    public int CurrentLevel { get; set; }

    public long TotalExpAmount
    {
        get => total;
        set => total = Math.Max(value, 0);
    }

    public int NextLevel => Math.Clamp(CurrentLevel + 1, 1, MaxLevel);

    /// <summary>The share of the present level that is done; 1 at the top.</summary>
    public float LevelProgress
    {
        get
        {
            long start = LevelToExp(CurrentLevel);
            long next = LevelToExp(NextLevel);
            return next == start ? 1 : (float)(total - start) / (next - start);
        }
    }

    /// <summary>The total at which a level begins; 0 for one that does not exist.</summary>
    public long LevelToExp(int level) => level < 1 || level > MaxLevel ? 0 : expRequire[level - 1];

    /// <summary>Clamped to the highest level.</summary>
    public int CalculateLevel(long currentExp)
    {
        if (CurrentLevel >= MaxLevel)
            return MaxLevel;

        int level = 0;
        while (level < MaxLevel && expRequire[level] <= currentExp)
            level++;
        return level;
    }

    /// <summary>Raises one change event, however many levels are crossed.</summary>
    public void Add(long amount, bool invokeEvent = true)
    {
        int before = CurrentLevel;
        Change(amount);
        if (invokeEvent && before != CurrentLevel)
            Listeners.Call(OnLevelChanged, before, CurrentLevel);
    }

    /// <summary>Raises a change event for each level that is crossed.</summary>
    public void Subtract(long amount, bool invokeEvent = true)
    {
        int before = CurrentLevel;
        Change(-amount);
        int step = Math.Sign(CurrentLevel - before);
        for (int level = before; invokeEvent && level != CurrentLevel; level += step)
            Listeners.Call(OnLevelChanged, level, level + step);
    }

    public void Reset() => total = CurrentLevel = 0;

    private void Change(long amount)
    {
        TotalExpAmount += amount;
        int level = CalculateLevel(total);
        Listeners.Call(OnExpChanged, total);
        CurrentLevel = level;
    }
}
