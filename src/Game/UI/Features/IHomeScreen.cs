using Game.Data;

namespace Game.UI;

/// <summary>The part of the home screen that features may use. The screen itself belongs to a higher layer.</summary>
public interface IHomeScreen
{
    /// <summary>The home screen of the current scene, also while another screen covers it; null in other scenes.</summary>
    static IHomeScreen? Current => PanelManager.Instance?.Panels.OfType<IHomeScreen>().FirstOrDefault();

    /// <summary>The button of a feature, or null when it has none.</summary>
    UIButtonFeature? GetFeatureButton(EFeature feature);

    /// <summary>The button of a flash sale, or null when it has none.</summary>
    Widget? FindFSButton(EFlashSale sale);

    Widget? GetShopButton();

    Widget? GetLoadoutButton();

    Widget GetPlayButton();

    /// <summary>Scrolls to the world that the player has reached and selects it.</summary>
    void SetToCurrentMap();
}

/// <summary>A home button that stands for one flash sale.</summary>
public interface IFlashSaleButton
{
    EFlashSale FlashSale { get; }
}
