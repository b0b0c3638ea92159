using System.Globalization;
using Game.Core;

namespace Game.Data;

/// <summary>An amount of one currency or material, as a reward or as a cost.</summary>
public sealed class ResourceData : LootData
{
    private static readonly EResource[] equipmentFragments = Range(EResource.MainWpFragment, EResource.BootFragment);
    private static readonly EResource[] heroStones = Range(EResource.BaseStone, EResource.LightStone);
    private static readonly EResource[] heroFragments = Range(EResource.NormalHero, EResource.EvilHero);

    public ResourceData()
    {
    }

    public ResourceData(EResource resource, double value)
    {
        Resource = resource;
        Value = value;
    }

    /// <summary>The short form without a kind: "Gem;1000", or "Gem;1000;2000" for a random amount.</summary>
    public ResourceData(string text)
        : this(text, LootReader.Current)
    {
    }

    internal ResourceData(string text, LootReader reader)
    {
        LootFields fields = new(text, reader);
        Resource = fields.Member<EResource>(0);
        Value = fields.Integer(1);
        if (fields.Has(2))
            Value = fields.Amount(1);
    }

    internal ResourceData(LootFields fields)
    {
        Resource = fields.Member<EResource>(1);
        Value = fields.Amount(2);
    }

    public EResource Resource { get; set; }

    public double Value { get; set; }

    /// <summary>Fragments and stones have kinds of their own, so that lists can tell them apart.</summary>
    public ELootType LootType => Resource switch
    {
        EResource.HeroStoneRdFragment => ELootType.HeroStone,
        EResource.HeroRdFragment => ELootType.HeroFragment,
        EResource.EquipmentRdFragment => ELootType.Fragment,
        _ when IsHeroStone => ELootType.HeroStone,
        >= EResource.NormalHero and <= EResource.EvilHero => ELootType.HeroFragment,
        _ when IsEquipmentFragment => ELootType.Fragment,
        _ => ELootType.Resource,
    };

    public bool IsEquipmentFragment => Resource is >= EResource.MainWpFragment and <= EResource.BootFragment;

    public bool IsHeroStone => Resource is >= EResource.BaseStone and <= EResource.LightStone;

    public override double ValueLoot => Value;

    public override bool CanMergeData => true;

    public override bool Add(ILootData other)
    {
        if (other is not ResourceData same || same.Resource != Resource)
            return false;

        Value = Math.Max(0, Value + same.Value);
        return true;
    }

    /// <summary>Guild points and honour are counted by the guild database, never by the wallet.</summary>
    public override void Loot()
    {
        if (Resource is not (EResource.GuildPoint or EResource.HonorPoint))
#pragma warning disable RS0030 // Rewards.Grant comes here.
            DataManager.Save.Resources.IncreaseResource(Resource, Value, save: true);
#pragma warning restore RS0030
    }

    public override List<LootParams> GetAllData() => Expand(Dice.Range);

    /// <summary>The concrete rewards, drawn with the given dice.</summary>
    internal List<LootParams> Expand(Func<int, int, int> draw) => Resource switch
    {
        EResource.EquipmentRdFragment => Spread(equipmentFragments, draw),
        EResource.HeroStoneRdFragment => Spread(heroStones, draw),
        EResource.HeroRdFragment => Spread(heroFragments, draw),
        EResource.Exp => [new LootParams(ELootType.Exp, new ExpData((long)Value))],
        _ => [new LootParams(LootType, this)],
    };

    public ResourceData Clone() => new(Resource, Value);

    public override ILootData CloneData() => Clone();

    /// <summary>Rounds up, so that a list that was scaled ends with whole amounts.</summary>
    public override void Multiply(float factor) => Value = factor == 1 ? Math.Ceiling(Value) : MathF.Ceiling((float)Value * factor);

    public override string GetParams() => string.Create(CultureInfo.InvariantCulture, $"Resource;{Resource};{Value:0.########}");

    public override string ToText() =>
        LocalizeText.GetLocalize($"Resource/{Resource}") + (Value > 1 ? $" x{Value.TruncateValue()}" : "");

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Resource} {Value}");

    private static EResource[] Range(EResource first, EResource last) =>
        [.. Enumerable.Range((int)first, last - first + 1).Select(number => (EResource)number)];

    /// <summary>Draws one resource for each unit; each that was drawn is listed once.</summary>
    private List<LootParams> Spread(EResource[] pool, Func<int, int, int> draw)
    {
        OrderedDictionary<EResource, ResourceData> drawn = [];
        for (int i = 0; i < Math.Ceiling(Value); i++)
        {
            EResource resource = pool[draw(0, pool.Length)];
            drawn.TryAdd(resource, new ResourceData(resource, 0));
            drawn[resource].Value++;
        }

        return [.. drawn.Values.Select(data => new LootParams(data.LootType, data))];
    }
}
