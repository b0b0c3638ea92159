namespace Game.Data;

/// <summary>
/// An item that can be worn. It gives its main stat and one line for each rarity that it has reached, also if it reaches a
/// rarity while it is worn.
/// </summary>
public sealed class EquippableItem
{
    private readonly List<BaseAffix> baseAffixes = [];
    private readonly OrderedDictionary<ERarity, BaseAffix> lineAffixes = [];

    public EquippableItem(EquipmentEntity entity, EquipmentSave save)
    {
        EquipmentEntity = entity;
        EquipmentSave = save;
        BaseEquipmentValue = new Stat(entity.StatBase, 0);
        BaseStatGrown = new Stat(entity.StatGrown, 0);
    }

    public event Action? EnhanceEvent;
    public event Action? UpRarityEvent;
    public event Action? EquipEvent;
    public event Action? UnEquipEvent;

    public EquipmentEntity EquipmentEntity { get; }

    public EquipmentSave EquipmentSave { get; private set; }

    public string Id => EquipmentEntity.Id;

    public EEquipment EquipmentType => EquipmentEntity.Type;

    /// <summary>True while the player wears the item. It stays false for borrowed items.</summary>
    public bool IsEquipped { get; set; }

    public int IdSave => EquipmentSave.IdSave;

    public ERarity EquipmentRarity => EquipmentSave.Rarity;

    public int ItemLevel => EquipmentSave.Level;

    /// <summary>The main stat at level 0.</summary>
    public Stat BaseEquipmentValue { get; }

    /// <summary>What each level adds.</summary>
    public Stat BaseStatGrown { get; }

    public StatAffix? BaseStatAffix { get; private set; }

    public float BaseStatValue => BaseStatAffix?.Value ?? 0;

    /// <summary>What a gun gives besides its main stat.</summary>
    public IReadOnlyList<BaseAffix> BaseAffixes => baseAffixes;

    public IReadOnlyDictionary<ERarity, BaseAffix> LineAffixes => lineAffixes;

    /// <summary>Also updates the wearer's stat.</summary>
    public void SetBaseStat(StatAffix stat)
    {
        BaseStatAffix?.OnRemoveFromItem(this);
        BaseStatAffix = stat;
        stat.OnAddToItem(this);
    }

    public void AddBaseAffix(BaseAffix affix)
    {
        baseAffixes.Add(affix);
        affix.OnAddToItem(this);
    }

    /// <summary>Does nothing if the rarity has a line already.</summary>
    public void AddBaseAffix(ERarity line, BaseAffix affix) => lineAffixes.TryAdd(line, affix);

    /// <summary>Takes the extra affixes from the wearer. They stay in the list and apply again when the item is next put on.</summary>
    public void ClearBaseAffix()
    {
        foreach (BaseAffix affix in baseAffixes)
            affix.OnRemoveFromItem(this);
    }

    /// <summary>Takes the line of a rarity from the wearer.</summary>
    public void ClearBaseAffix(ERarity line) => lineAffixes[line].OnRemoveFromItem(this);

    public void ApplySaveData(EquipmentSave save)
    {
        EquipmentSave = save;
        AddAffixIfPossible();
    }

    public void OnEquip(IStatGroup stats)
    {
        BaseStatAffix?.OnEquip(stats);
        foreach (BaseAffix affix in baseAffixes)
            affix.OnEquip(stats);

        // Locked lines get the wearer too, so that they apply when they unlock.
        foreach (BaseAffix line in lineAffixes.Values)
        {
            line.OnEquip(stats);
            line.OnRemoveFromItem(this);
        }

        AddAffixIfPossible();
        Listeners.Call(EquipEvent);
    }

    public void OnUnequip()
    {
        BaseStatAffix?.OnUnEquip();
        foreach (BaseAffix affix in baseAffixes)
            affix.OnUnEquip();
        foreach (BaseAffix line in lineAffixes.Values)
            line.OnUnEquip();
        Listeners.Call(UnEquipEvent);
    }

    /// <summary>Raises the level in the record. <see cref="EquipmentFactory.ApplyLevelItem"/> has to follow, to update the stats.</summary>
    public void Enhance()
    {
        EquipmentSave.Level++;
        Listeners.Call(EnhanceEvent);
    }

    public void UpRarity()
    {
        if (EquipmentSave.Rarity < ERarity.Ultimate)
        {
            EquipmentSave.Rarity++;
            Listeners.Call(UpRarityEvent);
        }

        AddAffixIfPossible();
    }

    /// <summary>The text of the line that the present rarity has opened, if it has opened one.</summary>
    public bool TryGetLineAffix(ERarity rarity, out string hiddenLine)
    {
        bool isOpened = rarity == EquipmentRarity && lineAffixes.TryGetValue(rarity, out BaseAffix? line) && line != NullAffix.Null;
        hiddenLine = isOpened ? lineAffixes[rarity].GetDescription() : "";
        return isOpened;
    }

    /// <summary>The stat that a gun gives besides its main one, or null.</summary>
    public StatAffix? GetStat(StatKey key)
    {
        foreach (BaseAffix affix in baseAffixes)
            if (affix is StatAffix stat && stat.StatName == key)
                return stat;
        return null;
    }

    public override string ToString() => $"-Id: {Id}-Type: {EquipmentType}-Level: {ItemLevel}-";

    private void AddAffixIfPossible()
    {
        foreach ((ERarity rarity, BaseAffix line) in lineAffixes)
        {
            line.OnRemoveFromItem(this);
            if (rarity <= EquipmentSave.Rarity)
                line.OnAddToItem(this);
        }
    }
}
