using Game.Data;
using Game.UI;

namespace Game.Battle;

/// <summary>Shows the introductions of bosses one after another.</summary>
public static class BossIntroductions
{
    /// <summary>A boss without a row is not introduced, and the battle goes on.</summary>
    public static void Show(string enemyId)
    {
        if (DataManager.Base.BossIntro.Get(enemyId) is not { } row)
            Logger.LogWarningOnce($"[BossIntro] {enemyId} has no row");
        else if (PanelManager.Instance?.GetPanels<UINewIntroBossPanel>().Find(static panel => panel.IsOpen) is { } open)
            open.WhenLeft(() => Show(enemyId));
        else if (PanelManager.Instance != null)
            PanelManager.Create<UINewIntroBossPanel>().SetUp(row);
    }
}
