using System.Numerics;

namespace Engine;

/// <summary>
/// A rectangle on a screen, in design pixels with y up. The base class draws nothing and positions its children by
/// their anchors. Screens run on real time, also while the battle is paused.
/// </summary>
public partial class Widget : SceneObject, IDrawsGraphics
{
    /// <summary>Design pixels per world unit.</summary>
    public const float PixelsPerUnit = 96;

    public override TimeKind Time => TimeKind.Real;

    /// <summary>The parent widget, if any.</summary>
    public Widget? Outer => Parent as Widget;

    /// <summary>The canvas of this widget, if any.</summary>
    public Canvas? Canvas => FindAbove<Canvas>();

    /// <summary>Read every frame: while it returns false, the widget is inactive and takes no space.</summary>
    public Func<bool>? IsShown { get; init; }
}
