using Game.Data;

namespace Game.Meta;

/// <summary>Sells the nodes of the skill tree, strictly in the order of the chain.</summary>
public sealed class SkillTreeService(SkillTreeTable table, SkillTreeSaves save, ResourcesSave wallet, PlayerContext player)
    : HeroLayerService(EStatSource.SkillTree, player)
{
    private readonly PlayerContext player = player;

    public IReadOnlyList<SkillTreeStageEntity> Chain => table.Chain;

    /// <summary>The position of the first unclaimed node; the number of nodes when all are claimed.</summary>
    public int Progress
    {
        get
        {
            int position = 0;
            while (position < Chain.Count && IsUnlockSkill(Chain[position]))
                position++;
            return position;
        }
    }

    /// <summary>The first unclaimed node, or null.</summary>
    public SkillTreeStageEntity? Next => Progress is var position && position < Chain.Count ? Chain[position] : null;

    public bool IsUnlockSkill(SkillTreeStageEntity node) => save.IsUnlockSkill(node.Level, node.Index);

    /// <summary>The claim rule: the node before it is claimed. It ignores the account level and the node's own state.</summary>
    public bool CanUnlockSkill(SkillTreeStageEntity node) => node.Previous == null || IsUnlockSkill(node.Previous);

    public bool IsLevelReached(SkillTreeStageEntity node) => player.PlayerData.ExpHandler.CurrentLevel >= node.Level;

    /// <summary>Only the price stands between the player and this node.</summary>
    public bool IsForSale(SkillTreeStageEntity node) => IsLevelReached(node) && !IsUnlockSkill(node) && CanUnlockSkill(node);

    public bool HasNotify()
    {
        for (int i = 0; i < Chain.Count && IsLevelReached(Chain[i]); i++)
        {
            if (IsForSale(Chain[i]) && wallet.HasResource(Chain[i].Cost))
                return true;
        }

        return false;
    }

    /// <summary>Pays and claims a node that is for sale; otherwise changes nothing and returns false.</summary>
    public bool Buy(SkillTreeStageEntity node)
    {
        if (!PayAndClaim(node))
            return false;

        ApplyToPlayer();
        return true;
    }

    /// <summary>Buys in chain order up to the first node that is out of reach or too expensive, and returns what was bought.</summary>
    public List<SkillTreeStageEntity> QuickBuy()
    {
        List<SkillTreeStageEntity> bought = [];
        foreach (SkillTreeStageEntity node in Chain.Where(node => !IsUnlockSkill(node) && IsLevelReached(node)))
        {
            if (!PayAndClaim(node))
            {
                Logger.Log("Enqueue flash sale skill tree");
                break;
            }

            bought.Add(node);
        }

        ApplyToPlayer();
        return bought;
    }

    public override IEnumerable<AttributeStatModifier> GetModifiers() => Chain.Where(IsUnlockSkill).MergeSkillTree();

    public override void OnStart()
    {
        base.OnStart();
        foreach (SkillTreeSave node in save.Saves.Values.SelectMany(static level => level.Saves))
        {
            if (node.IsClaimed && table.Find(node.Level, node.Index) == null)
                WarnUnknown((node.Level, node.Index));
        }
    }

    private bool PayAndClaim(SkillTreeStageEntity node)
    {
        if (!IsForSale(node) || !wallet.TryPay(node.Cost))
            return false;

        save.UnlockSkill(node.Level, node.Index);
        return true;
    }
}
