using Game.Data;

namespace Game.UI;

/// <summary>Lies on an icon and knows what it shows.</summary>
public abstract class UIInventoryBaseTooltip : Component, ITooltip
{
    protected ILootData? Data { get; private set; }

    public virtual bool CanShow() => Data is not (null or NullData);

    public virtual void Set(ILootData data) => Data = data;

    public abstract void Show();
}
