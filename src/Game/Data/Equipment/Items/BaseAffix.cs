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

/// <summary>An empty line; all items share the one.</summary>
public sealed class NullAffix : BaseAffix
{
    public static readonly NullAffix Null = new();

    private NullAffix()
    {
    }
}

/// <summary>Describes what the item's passive does; wearing the item starts that.</summary>
public sealed class PassiveAffix : BaseAffix
{
    public PassiveAffix(string description) => DescriptionKey = description;
}
