namespace Game.UI;

/// <summary>The base of components that animate a widget or add behaviour to it.</summary>
public abstract class UIEntityBehaviour : Component
{
    /// <summary>The widget of this component.</summary>
    public Widget RectTransform => field ??= Get<Widget>();

    /// <summary>The changes that this component alone makes to the widget's appearance.</summary>
    protected WidgetEffect Effect => field ??= RectTransform.AddEffect();
}
