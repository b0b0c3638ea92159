using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>Explains a buff next to its icon.</summary>
public sealed class UIBuffTooltip : UIBaseTooltip
{
    public required Func<EBuff> Buff { get; init; }

    public override void ShowTooltip()
    {
        EBuff buff = Buff();
        TooltipSystem.Instance.ShowTooltip(Get<Widget>(), new TooltipData(
            LocalizeText.GetLocalize($"Buff_Name/{buff}"),
            LocalizeText.GetLocalize($"Buff_Description/{buff}"),
            DataManager.Base.Buff.Get(buff)?.IconSprite?.Name));
    }
}
