namespace Game.Data;

/// <summary>The stat changes of one card at its present level. Each instance has its own modifiers.</summary>
public sealed class BuffAtrData
{
    public BuffAtrData(int idBuff, EBuff type, int stageStart)
    {
        IdBuff = idBuff;
        Type = type;
        StageStartBuff = stageStart;
        Entity = DataManager.Base.Buff.Get(type) ?? new BuffEntity { Type = type, LevelMaxCard = 1 };
        Equip();
    }

    public int IdBuff { get; }

    public EBuff Type { get; }

    /// <summary>Counted from 0.</summary>
    public int Level { get; private set; }

    public GroupModifier StatRefer { get; } = new();

    /// <summary>The stage in which the card was taken.</summary>
    public int StageStartBuff { get; }

    public BuffEntity Entity { get; }

    /// <summary>How often the card was played: once when taken, and again after each level-up.</summary>
    public int PlayBuffCount { get; set; }

    public void Equip() => SetLevel(0);

    /// <summary>A level without stat changes leaves no modifiers.</summary>
    public void SetLevel(int level)
    {
        Level = level;
        StatRefer.RemoveAllMod();
        if (Entity.LevelCard.TryGetValue(level, out BuffLevel? card))
            card.Add(StatRefer);
    }

    /// <summary>Raises the level by one, up to the last.</summary>
    public void LevelUp() => SetLevel(Math.Min(Level + 1, Entity.LevelMaxCard - 1));

    public float GetValueStat(StatKey key) => StatRefer.GetModifier(key).Value;
}

/// <summary>The cards that a screen shows.</summary>
public sealed class BuffCollectionData
{
    public Dictionary<EBuff, BuffSave> BuffEquipped { get; init; } = [];
}
