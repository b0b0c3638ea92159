/*
 * Carries a whole amount of experience from loot text or code through merging and scaling until
 * Loot credits it.
 */
using System.Globalization;
using Game.Core;

namespace Game.Data;

/// <summary>Experience for the account, and for the battle pass while there is one.</summary>
public sealed class ExpData : LootData
{
    public ExpData(long exp) => Exp = exp;

    internal ExpData(LootFields fields)
    {
        // A failed parse leaves exp at 0, so "Exp;abc" is reported and yields 0, whereas a text
        // without field 1 makes Text throw.
        if (!long.TryParse(fields.Text(1), CultureInfo.InvariantCulture, out long exp))
            fields.Reader.Report($"\"{fields.Text(1)}\" is no amount of experience; 0 is used");
        Exp = exp;
    }

    public long Exp { get; private set; }

    public override double ValueLoot => Exp;

    public override bool CanMergeData => true;

    public override bool Add(ILootData other)
    {
        if (other is not ExpData same)
            return false;

        Exp += same.Exp;
        return true;
    }

    public override void Loot()
    {
        DataManager.Save.User.AddExp(Exp);
        // Without a battle pass this call is skipped and just the account gains.
        DataManager.Features.BattlePass?.AddExp(Exp);
    }

    /// <summary>
    /// Hands out this object itself, so changing the result changes it too; LootHelper.Expand
    /// clones beforehand.
    /// </summary>
    public override List<LootParams> GetAllData() => [new LootParams(ELootType.Exp, this)];

    public override ILootData CloneData() => new ExpData(Exp);

    /// <summary>Drops the fraction, unlike resources.</summary>
    public override void Multiply(float factor) => Exp = (long)(Exp * factor);

    public override string GetParams() => $"Exp;{Exp}";

    public override string ToText() =>
        LocalizeText.GetLocalize("Resource/Exp") + (Exp >= 2 ? $" x{Exp.TruncateValue()}" : "");
}
