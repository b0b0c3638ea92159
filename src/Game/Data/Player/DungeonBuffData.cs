using System.Text.Json.Serialization;

namespace Game.Data;

/// <summary>The cards that are held in one run.</summary>
public sealed class DungeonBuffData
{
    public bool IsJoin { get; set; } = true;
    public int DungeonId { get; set; }
    public int StageId { get; set; }

    [JsonPropertyName("BuffEquiped")]
    public Dictionary<EBuff, BuffSave> BuffEquipped { get; set; } = [];

    /// <summary>The once-per-run effect of the hero's passive has been used.</summary>
    public bool IsPassiveSpent { get; set; }

    /// <summary>Called after each change.</summary>
    [JsonIgnore]
    public Action? Save { get; set; }

    public void JoinDungeon(int dungeon)
    {
        (IsJoin, DungeonId) = (true, dungeon);
        Save?.Invoke();
    }

    public void JoinStage(int stage)
    {
        (IsJoin, StageId) = (true, stage);
        Save?.Invoke();
    }

    /// <summary>Takes a card; one that is held already gains a level.</summary>
    public void Buff(EBuff buff, int stage)
    {
        if (BuffEquipped.TryGetValue(buff, out BuffSave? held))
            held.LevelUp();
        else
            BuffEquipped.Add(buff, new BuffSave { Level = 1, StageBuff = stage });
        Save?.Invoke();
    }

    /// <summary>Takes one level of a card back.</summary>
    public void Unpick(EBuff buff)
    {
        if (BuffEquipped.TryGetValue(buff, out BuffSave? held) && --held.Level <= 0)
            BuffEquipped.Remove(buff);
    }

    public void RemoveBuff(EBuff buff)
    {
        if (BuffEquipped.Remove(buff))
            Save?.Invoke();
    }

    public void Clear(bool save)
    {
        (IsJoin, DungeonId, StageId, IsPassiveSpent) = (false, -1, -1, false);
        BuffEquipped = [];
        if (save)
            Save?.Invoke();
    }

    /// <summary>Uses up the once-per-run effect of a card or of the hero's passive. The caller saves the run.</summary>
    public void Spend(EBuff buff)
    {
        if (buff.IsCard)
            BuffEquipped.GetValueOrDefault(buff)?.CanActiveAgain = false;
        else
            IsPassiveSpent = true;
    }

    public bool IsSpent(EBuff buff) => buff.IsCard ? BuffEquipped.GetValueOrDefault(buff) is { CanActiveAgain: false } : IsPassiveSpent;

    public bool IsMaxLevel(BuffEntity card) => BuffEquipped.GetValueOrDefault(card.Type)?.Level >= card.LevelMaxCard;

    public bool HasBuff(IEnumerable<EBuff> buffs) => buffs.All(BuffEquipped.ContainsKey);
}
