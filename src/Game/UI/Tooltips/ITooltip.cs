using Game.Data;

namespace Game.UI;

/// <summary>Shows details about the reward or item of an icon.</summary>
public interface ITooltip
{
    bool CanShow();

    void Set(ILootData data);

    void Show();
}
