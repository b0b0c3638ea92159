namespace Game.UI;

/// <summary>What a tooltip says.</summary>
public sealed record TooltipData(string Header = "", string Description = "", string? Icon = null);
