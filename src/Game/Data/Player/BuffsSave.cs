using System.Text.Json.Serialization;

namespace Game.Data;

/// <summary>The cards of one run.</summary>
public sealed class BuffsSave
{
    public DungeonBuffData Dungeon { get; set; } = new();

    [JsonIgnore]
    public bool IsPlaying => Dungeon.IsJoin;

    public void CreateNewGame()
    {
        Dungeon.Clear(save: false);
        Dungeon.IsJoin = true;
    }

    public void Clear() => Dungeon.Clear(save: true);

    public void RemoveBuff(EBuff buff) => Dungeon.RemoveBuff(buff);

    public bool HasBuff(IEnumerable<EBuff> buffs) => Dungeon.HasBuff(buffs);
}

/// <summary>A card that was taken: how often, and at which stage first.</summary>
public sealed class BuffSave
{
    /// <summary>Counted from 1.</summary>
    public int Level { get; set; }

    public int StageBuff { get; set; }
    public bool CanActiveAgain { get; set; } = true;

    /// <summary>The bonus of a card that grows with each stage.</summary>
    public float Gathered { get; set; }

    /// <summary>The stage in which it grew last. A resumed stage begins again, but does not count twice.</summary>
    public int? GatheredIn { get; set; }

    public void LevelUp() => Level++;
}
