namespace Game.Core;

/// <summary>
/// Addresses of templates and sounds that code refers to. A screen's address follows from its class. A {0} is
/// replaced by an enum member or a number.
/// </summary>
public static class AddressableName
{
    public const string TowerIconChallenge = "Common/IconChallenge_{0}";

    public const string UISubscriptionPanel = "Panel/UISubscriptionPanel";

    public const string WorldMap = "Map/{0}";
    public const string Player = "Player/Player{0}";
    public const string Shadow = "Shadow/Player{0}";
    public const string SkinGame = "SkinGame/{0}";
    public const string TrialGunPoint = "GunTrial/TrialGunPoint";

    public const string BuildingPrefab = "TowerHall/Building_{0}";
    public const string TH_MinionPrefab = "TowerHall/Minion";

    /// <summary>The folder of the user interface's sounds.</summary>
    public const string SFX_UI = "SFX/UI/";

    public const string SFX_Button_Common = SFX_UI + "sfx_button_common";
    public const string SFX_Button_Play = SFX_UI + "sfx_button_play";
    public const string SFX_EquipmentBoxItem_Appear = SFX_UI + "sfx_popup_common";
    public const string SFX_Scroll_Buff = SFX_UI + "sfx_scroll_buff";
    public const string SFX_Scroll_Buff_End = SFX_UI + "sfx_scroll_buff_end";
    public const string SFX_Product_Bought = SFX_UI + "sfx_product_bought";
    public const string SFX_Talent_Pick = SFX_UI + "sfx_popup_herosale";
    public const string SFX_Star = SFX_UI + "sfx_star";
    public const string SFX_StartBattle = SFX_UI + "sfx_startbattle";

    /// <summary>The address of a screen.</summary>
    public static string Panel<T>() where T : class => Panel(typeof(T));

    /// <inheritdoc cref="Panel{T}"/>
    public static string Panel(Type screen) => $"Panel/{screen.Name}";

    /// <summary>The address of a small widget that several screens share.</summary>
    public static string Common<T>() where T : class => $"Common/{typeof(T).Name}";
}
