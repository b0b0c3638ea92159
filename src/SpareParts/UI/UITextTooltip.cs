namespace Game.UI;

/// <summary>Shows a short text next to the widget.</summary>
public sealed class UITextTooltip : UIBaseTooltip
{
    public required Func<TooltipData> Data { get; init; }

    public override void ShowTooltip() => TooltipSystem.Instance.ShowTooltip(Get<Widget>(), Data());
}
