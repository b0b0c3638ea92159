namespace Game.UI;

/// <summary>A placeholder for a screen that does not exist.</summary>
public sealed class UIMissingPanel : Panel
{
    public UIMissingPanel() => Content = new UIWindow
    {
        Title = "Notice/Notice.FeatureLocked",
        HasClose = true,
        Width = 620,
        Body = new UIEmptyState("features-2/lock", "Common/Empty"),
    };
}
