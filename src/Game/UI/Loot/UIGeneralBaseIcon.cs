using Game.Data;

namespace Game.UI;

/// <summary>The icon of a reward or item in slots and lists.</summary>
public abstract class UIGeneralBaseIcon : Widget
{
    public virtual ILootData? Data { get; protected set; }

    public abstract Sprite? Picture { get; }

    /// <summary>The rarity of the slot's frame, or null for none.</summary>
    public abstract ERarity? Rarity { get; }

    /// <summary>The tooltip of the icon, if any.</summary>
    public ITooltip? Tooltip => Find<ITooltip>();

    public virtual void SetData(ILootData data)
    {
        Data = data;
        Tooltip?.Set(data);
    }

    /// <summary>Scales the picture inside the icon. 1 is the original size.</summary>
    public virtual void SetSizeImage(float size)
    {
    }
}
