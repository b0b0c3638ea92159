namespace Game.Data;

public sealed class BuffTable : DataTable<EBuff, BuffEntity>
{
    private const int MostLevels = 100;

    private Dictionary<(EPickBuffType, int), BuffEntity> lookup = [];

    /// <summary>The card with that number among those of a pick type, or null.</summary>
    public BuffEntity? Get(int id, EPickBuffType type) => lookup.GetValueOrDefault((type, id));

    /// <summary>The cards that are announced when that world opens.</summary>
    public IEnumerable<BuffEntity> BuffUnlockAtDungeon(int dungeon) => Rows.Where(card => card.DungeonUnlock == dungeon);

    /// <summary>A random card other than these; null when none is left.</summary>
    public BuffEntity? GetBuffRandom(ICollection<EBuff> except)
    {
        List<BuffEntity> cards = [.. Rows.Where(card => !except.Contains(card.Type))];
        return cards.Count == 0 ? null : Dice.Pick(cards);
    }

    public override void Clear()
    {
        base.Clear();
        lookup = [];
    }

    internal override void Add(object row, TableReader reader)
    {
        var card = (BuffEntity)row;
        if (card.LevelMaxCard > MostLevels)
            throw new TableException($"a card has at most {MostLevels} levels", "MaxLevel");
        base.Add(row, reader);
        card.LevelCard = LevelsOf(card, reader);
        foreach (EPickBuffType type in card.PickType)
            lookup.TryAdd((type, card.Id), card);
    }

    protected internal override void Check(TableCheck check)
    {
        foreach (BuffEntity card in Rows)
        {
            foreach (string name in card.PickType2.Split(',', StringSplitOptions.RemoveEmptyEntries))
                check.Require(card, EnumText.TryParse(name, out EPickBuffType _), $"\"{name}\" is no pick type");
            foreach (EPickBuffType type in card.PickType.Where(type => type != EPickBuffType.None))
                check.Require(card, Get(card.Id, type) == card, $"another card of the pick type {type} has the number {card.Id}");
        }

        foreach (BuffEntity card in Rows.Where(card => card.Point > 0 || card.Type is EBuff.Heal or EBuff.AttackMiniUp))
        {
            check.RequireContent(card, nameof(card.Type), ContentKind.Text, $"Buff_Name/{card.Type}");
            check.RequireContent(card, nameof(card.Type), ContentKind.Text, $"Buff_Description/{card.Type}");
            check.RequireContent(card, nameof(card.Icon), ContentKind.Sprite, $"Buff/{card.Icon}");
        }

        foreach (EBuff needed in (EBuff[])[EBuff.Heal, EBuff.AttackMiniUp, EBuff.DoubleShoot, EBuff.DoubleBarrel])
            if (!Has(needed))
                check.Report(this, $"{needed} has no row, but choices always offer it");
    }

    /// <summary>All levels come from the same texts, so one that cannot be read leaves the card without any.</summary>
    private static Dictionary<int, BuffLevel> LevelsOf(BuffEntity card, TableReader reader)
    {
        Dictionary<int, BuffLevel> levels = [];
        try
        {
            for (int level = 0; level < card.LevelMaxCard && card.BaseBuff.Count > 0; level++)
            {
                Action<string>? report = level == 0 ? reader.Report : null;
                levels.Add(level, new BuffLevel([.. card.BaseBuff.Select(text => new AttributeStatModifier(text, level + 1, report))]));
            }
        }
        catch (FormatException error)
        {
            reader.Report($"changes no stat: {error.Message}");
        }

        return levels;
    }
}
