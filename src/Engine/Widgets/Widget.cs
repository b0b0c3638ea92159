using System.Numerics;

namespace Engine;

/// <summary>
/// A rectangle on a screen, measured in design pixels with y up. By itself it draws nothing and places its
/// children by their anchors. Screens run on real time, also while the battle stands still.
/// </summary>
public partial class Widget : SceneObject, IDrawsGraphics
{
    /// <summary>How many design pixels are one unit of the world.</summary>
    public const float PixelsPerUnit = 96;

    public override TimeKind Time => TimeKind.Real;

    /// <summary>The widget that holds this one, if any does.</summary>
    public Widget? Outer => Parent as Widget;

    /// <summary>The screen on which this widget lies, if it lies on one.</summary>
    public Canvas? Canvas => FindAbove<Canvas>();

    /// <summary>Read every frame: while it returns false, the widget is inactive and takes no space.</summary>
    public Func<bool>? IsShown { get; init; }
}
