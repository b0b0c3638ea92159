using Game.Core;

namespace Game.Data;

/// <summary>One card: what each of its levels changes, and when it is offered.</summary>
public sealed class BuffEntity : IWeightable
{
    public EBuff Type { get; init; }

    /// <summary>The number of the card within each of its pick types.</summary>
    public int Id { get; init; }

    /// <summary>How often it can be taken in one run.</summary>
    [Column("MaxLevel")]
    [Within(1)]
    public int LevelMaxCard { get; init; }

    /// <summary>The stat changes of the first level; the second level doubles them, the third trebles them.</summary>
    public List<string> BaseBuff { get; init; } = [];

    public EBuffClassify Classify { get; init; }

    public string Icon { get; init; } = "";

    /// <summary>The weight of the card in a draw; 0 keeps it out.</summary>
    public float Point { get; init; }

    /// <summary>The world, counted from 0, from which on the card is offered; -1 for always.</summary>
    [Within(-1)]
    public int DungeonUnlock { get; init; }

    /// <summary>The buffs that the player must have before.</summary>
    [Column("BuffCondition")]
    public List<EBuff> BuffConditions { get; init; } = [];

    /// <summary>Names of <see cref="EPickBuffType"/> with commas between them.</summary>
    public string PickType2 { get; init; } = "";

    public IReadOnlyList<EPickBuffType> PickType =>
        field ??= [.. PickType2.Split(',').Select(name => EnumText.Parse<EPickBuffType>(name))];

    /// <summary>The levels from 0; one that changes nothing has no entry.</summary>
    public IReadOnlyDictionary<int, BuffLevel> LevelCard { get; internal set; } = new Dictionary<int, BuffLevel>();

    public Sprite? IconSprite => Icon == "" ? null : ResourcesLoader.GetSprite(AtlasName.Buff, Icon);

    float IWeightable.Weight => Point;

    public bool IsType(EPickBuffType type) => PickType.Contains(type);

    public string GetDescription() => LocalizeText.GetLocalize($"Buff_Description/{Type}");
}
