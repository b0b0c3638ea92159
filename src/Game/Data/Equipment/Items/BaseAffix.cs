using Game.Core;

namespace Game.Data;

/// <summary>A bonus that an item gives to its wearer.</summary>
public abstract class BaseAffix
{
    /// <summary>Names the text below "Affix/" that describes it.</summary>
    public string DescriptionKey { get; protected init; } = "Value";

    public virtual string GetDescription() => LocalizeText.GetLocalize($"Affix/{DescriptionKey}");

    public virtual void OnEquip(IStatGroup stats)
    {
    }

    public virtual void OnUnEquip()
    {
    }

    /// <summary>The item begins to give it, also while it is worn.</summary>
    public virtual void OnAddToItem(EquippableItem item)
    {
    }

    public virtual void OnRemoveFromItem(EquippableItem item)
    {
    }
}

/// <summary>The empty affix, one instance for all items.</summary>
public sealed class NullAffix : BaseAffix
{
    public static readonly NullAffix Null = new();

    private NullAffix()
    {
    }
}

/// <summary>Only describes the item's passive. The passive itself starts when the item is worn.</summary>
public sealed class PassiveAffix : BaseAffix
{
    public PassiveAffix(string description) => DescriptionKey = description;
}
