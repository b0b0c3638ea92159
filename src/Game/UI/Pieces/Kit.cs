/*
 * Gathers sprite names, distances and colours in one place, so that widgets such as Plate, Mark
 * and WaitingPanel refer to a constant instead of repeating a literal. The names are plain strings
 * that get resolved through Sprites.Get or an Image, so a misspelt one still compiles.
 */
namespace Game.UI;

/// <summary>The pictures and measures that all screens share.</summary>
public static class Kit
{
    /// <summary>The distance from the screen's edge and between neighbours.</summary>
    public const float EdgeMargin = 24;
    public const float Gap = 20;

    public const string Panel = "ui-kit/panel";
    public const string Well = "ui-kit/well";
    public const string Header = "ui-kit/header";
    public const string Pill = "ui-kit/pill";
    public const string Close = "ui-kit/close";
    /// <summary>
    /// Lies in another folder than Close, so the name of a pressed picture cannot be built by
    /// appending a suffix to the normal one.
    /// </summary>
    public const string ClosePressed = "ui-kit-2/close.pressed";
    public const string Plus = "ui-kit-4/plus";
    public const string PlusPressed = "ui-kit-4/plus.pressed";
    public const string Tile = "ui-kit-4/tile";
    public const string TilePressed = "ui-kit-4/tile.pressed";
    public const string Arrow = "ui-kit-4/arrow";
    public const string Level = "ui-kit-4/level";
    /// <summary>
    /// The dot of Mark and NoticeIcon, which show it at a size of 34.
    /// </summary>
    public const string Badge = "ui-kit/badge";
    public const string TabOn = "ui-kit/tab.on";
    public const string TabOff = "ui-kit/tab.off";
    public const string TabPressed = "ui-kit-2/tab.pressed";
    public const string TabDisabled = "ui-kit-2/tab.disabled";
    public const string BarTrough = "ui-kit/bar.trough";
    public const string BarHealth = "ui-kit/bar.health";
    public const string BarLevel = "ui-kit/bar.level";
    public const string BarProgress = "ui-kit/bar.progress";
    public const string Row = "ui-kit-2/row";
    public const string RowOn = "ui-kit-2/row.on";
    public const string RowOff = "ui-kit-2/row.off";
    public const string Tooltip = "ui-kit-2/tooltip";
    public const string TooltipTail = "ui-kit-2/tooltip.tail";
    public const string TooltipSide = "ui-kit-2/tooltip.side";
    public const string FocusFrame = "focus/frame";
    public const string ScrollThumb = "ui-kit-2/scroll.thumb";

    public const string Notice = "ui-kit-2/notice";
    public const string Toast = "ui-kit-2/toast";
    public const string ToastGood = "ui-kit-2/toast.good";
    public const string ToastBad = "ui-kit-2/toast.bad";
    /// <summary>
    /// WaitingPanel turns it at 60 degrees per second, one full turn in six seconds.
    /// </summary>
    public const string Rays = "ui-kit-3/burst.rays";
    /// <summary>
    /// UIEmptyState puts it behind the icon at 360, larger than its box of 280 by 180.
    /// </summary>
    public const string Glow = "ui-kit-3/burst.glow";

    /// <summary>The colour that darkens the screen behind a pop-up.</summary>
    public static readonly Color Veil = Color.Hex("14102A").WithAlpha(0.65f);

    /// <summary>
    /// Read-only fields rather than constants, because Color.Hex has to run first.
    /// </summary>
    public static readonly Color Disabled = Color.Hex("C5CFEA");
    public static readonly Color Good = Color.Hex("8DF06A");
    public static readonly Color Bad = Color.Hex("FF7A7A");
}
