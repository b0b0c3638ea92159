/*
 * Registers the box table and service, and hands the data layer one function that opens a box and
 * reports, once its screen is gone, whether a piece was taken.
 */
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>Equipment boxes, from which the player chooses one piece.</summary>
public sealed class BoxesFeature : Feature
{
    public override void AddTables(DatabaseManager tables) => tables.Add<EquipmentBoxTable>();

    public override void AddServices(Architecture services) => services.Register<EquipmentBoxService>();

    public override void Connect(Host host) => host.Get<DataFeatures>().OpenBoxes = box => Open(host.Get<EquipmentBoxService>(), box);

    private static async Task<bool> Open(EquipmentBoxService boxes, EquipmentBoxData box)
    {
        // A box without a row, or a call without a panel manager, answers false before any screen
        // opens.
        if (boxes.RowOf(box) is not { } row || PanelManager.Instance is not { } panels)
            return false;

        UIRewardEquipmentBoxPanel panel = PanelManager.Open<UIRewardEquipmentBoxPanel>(panel => panel.Show(box, row));
        await panels.Until(() => panel.IsGone);
        return panel.IsClaimed;
    }
}
