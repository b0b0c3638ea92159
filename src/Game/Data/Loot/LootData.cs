namespace Game.Data;

/// <summary>A reward of amount 1 that never merges, gives nothing and has no text; each kind changes what differs.</summary>
public abstract class LootData : ILootData
{
    public virtual int PriorityLoot => 0;

    public virtual double ValueLoot => 1;

    public virtual bool CanMergeData => false;

    public virtual bool Add(ILootData other) => false;

    public virtual void Loot()
    {
    }

    public virtual List<LootParams> GetAllData() => [];

    public abstract ILootData CloneData();

    public virtual void Multiply(float factor)
    {
    }

    public virtual string GetParams() => "";

    public virtual string ToText() => "";
}
