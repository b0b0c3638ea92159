using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>
/// Sells boards of three random talents and raises the one that the player picks. A board is saved together with its payment
/// and stays until the pick.
/// </summary>
public sealed class TalentService(TalentTable table, TalentCostTable tableCost, TalentsSave save, ResourcesSave wallet, PlayerContext player)
    : HeroLayerService(EStatSource.Talent, player)
{
    public const int BoardSize = 3;

    private readonly ValueConfigSearch rerollCost = new("[Talent]RerollGemCost", "Gem;50");

    /// <summary>Raised with the stat and the id of a talent that has gained a level.</summary>
    public event Action<StatKey, int>? OnClaimTalent;

    public IReadOnlyList<TalentEntity> Talents => table.Rows;

    /// <summary>The price of the next board; null when nothing is left to buy.</summary>
    public ResourceData? CostUnlockTalent => CountOpen() > 0 ? tableCost.Get(save.Time)?.Cost : null;

    /// <summary>How many levels all talents together still lack.</summary>
    public int LevelsLeft
    {
        get
        {
            int levels = 0;
            for (int i = 0; i < Talents.Count; i++)
                levels += Talents[i].MaxLevel - GetLevel(Talents[i].Id);
            return levels;
        }
    }

    public ResourceData RerollCost => field ??= new ResourceData(rerollCost.StringValue);

    public bool HasBoard => save.Board.Count > 0;

    /// <summary>The talents on the paid board.</summary>
    public List<TalentEntity> Board => [.. save.Board.Select(table.Get).OfType<TalentEntity>().Where(talent => !IsMaxLevelTalent(talent))];

    /// <summary>With three talents or fewer left, a reroll would show the same ones again.</summary>
    public bool CanReroll => HasBoard && CountOpen() > BoardSize;

    public bool CanRerollByAd => CanReroll && !save.IsAdRerollUsed;

    public bool HasUnlockTalent(int id) => GetLevel(id) > 0;

    public int GetLevel(int id) => Math.Clamp(save.GetLevelTalent(id), 0, table.Get(id)?.MaxLevel ?? 0);

    public bool IsMaxLevelTalent(TalentEntity talent) => GetLevel(talent.Id) >= talent.MaxLevel;

    public bool HasNotify() => HasBoard || CostUnlockTalent is { } price && wallet.HasResource(price);

    /// <summary>The combined value of the owned talents of one stat, on a base of 0.</summary>
    public float GetValueAttribute(StatKey key)
    {
        Stat stat = new(0);
        foreach (AttributeStatModifier attribute in GetModifiers().Where(attribute => attribute.StatKey == key))
            stat.AddModifier(attribute.Modifier);
        return stat.Value;
    }

    /// <summary>Draws different talents that are below their highest level.</summary>
    public List<TalentEntity> GetRollTalent(int amount) => Draw(amount, Dice.RandomWeighted);

    /// <summary>The same with the second weights, which favour rare talents.</summary>
    public List<TalentEntity> GetRollTalentSecond(int amount) => Draw(amount, Dice.RandomWeighted2);

    /// <summary>Pays for a board and rolls it, unless one is paid already. Returns whether there is a board to pick from.</summary>
    public bool OpenBoard()
    {
        if (Board.Count > 0)
            return true;

        // A paid board whose talents the table has dropped is rolled again for free.
        if (HasBoard || CostUnlockTalent is { } price && wallet.TryPay(price))
            Roll(ETalentRoll.First);
        return HasBoard;
    }

    public bool RerollByGems()
    {
        if (!CanReroll || !wallet.TryPay(RerollCost))
            return false;

        Roll(ETalentRoll.Extra);
        return true;
    }

    /// <summary>Call it when the ad has paid out.</summary>
    public bool RerollByAd()
    {
        if (!CanRerollByAd)
            return false;

        save.IsAdRerollUsed = true;
        Roll(ETalentRoll.Extra);
        return true;
    }

    /// <summary>Picks a talent of the board. False for any other talent, and so for a second pick.</summary>
    public bool ClaimTalent(int id)
    {
        if (Board.Find(talent => talent.Id == id) is not { } picked)
            return false;

        save.ClaimTalent(id);
        ApplyToPlayer();
        Messenger.Broadcast(EventKey.Action_UpgradeTalent);
        OnClaimTalent?.Invoke(picked.StatKey, id);
        return true;
    }

    public override IEnumerable<AttributeStatModifier> GetModifiers() =>
        Talents.Where(talent => HasUnlockTalent(talent.Id)).Select(talent => talent.GetAttribute(GetLevel(talent.Id)));

    public override void OnStart()
    {
        base.OnStart();
        Logger.Log("==========Apply Talent==========");
        foreach (int id in save.Talents.Keys.Where(id => !table.Has(id)))
            WarnUnknown(id);
    }

    private int CountOpen()
    {
        int count = 0;
        for (int i = 0; i < Talents.Count; i++)
            count += IsMaxLevelTalent(Talents[i]) ? 0 : 1;
        return count;
    }

    private List<TalentEntity> Draw(int amount, Func<List<TalentEntity>, int> pick)
    {
        List<TalentEntity> candidates = [.. Talents.Where(talent => !IsMaxLevelTalent(talent))];
        List<TalentEntity> drawn = [];
        while (drawn.Count < amount && candidates.Count > 0)
        {
            int index = pick(candidates);
            drawn.Add(candidates[index]);
            candidates.RemoveAt(index);
        }

        return drawn;
    }

    private void Roll(ETalentRoll roll)
    {
        List<TalentEntity> talents = roll == ETalentRoll.First ? GetRollTalent(BoardSize) : GetRollTalentSecond(BoardSize);
        save.Board = [.. talents.Select(static talent => talent.Id)];
        save.Save();
    }
}
