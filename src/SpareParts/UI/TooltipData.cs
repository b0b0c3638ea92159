namespace Game.UI;

/// <summary>The content of a tooltip.</summary>
public sealed record TooltipData(string Header = "", string Description = "", string? Icon = null);
