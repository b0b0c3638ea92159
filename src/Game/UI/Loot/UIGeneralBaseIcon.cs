using Game.Data;

namespace Game.UI;

/// <summary>The picture of a reward or an item, as it lies in slots and lists.</summary>
public abstract class UIGeneralBaseIcon : Widget
{
    public virtual ILootData? Data { get; protected set; }

    public abstract Sprite? Picture { get; }

    /// <summary>The frame that a slot puts around it; null for none.</summary>
    public abstract ERarity? Rarity { get; }

    /// <summary>What tells more about it, if anything does.</summary>
    public ITooltip? Tooltip => Find<ITooltip>();

    public virtual void SetData(ILootData data)
    {
        Data = data;
        Tooltip?.Set(data);
    }

    /// <summary>Makes the picture larger or smaller within its place; 1 is as it was drawn.</summary>
    public virtual void SetSizeImage(float size)
    {
    }
}
