using Game.Data;

namespace Game.UI;

/// <summary>The base of tooltips for icons of rewards and items.</summary>
public abstract class UIInventoryBaseTooltip : Component, ITooltip
{
    protected ILootData? Data { get; private set; }

    public virtual bool CanShow() => Data is not (null or NullData);

    public virtual void Set(ILootData data) => Data = data;

    public abstract void Show();
}
