using Game.Data;

namespace Game.UI;

/// <summary>Tells more about the reward or item on an icon.</summary>
public interface ITooltip
{
    bool CanShow();

    void Set(ILootData data);

    void Show();
}
