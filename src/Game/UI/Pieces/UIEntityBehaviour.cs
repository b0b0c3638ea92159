namespace Game.UI;

/// <summary>The base of what gives a widget a behaviour or a movement.</summary>
public abstract class UIEntityBehaviour : Component
{
    /// <summary>The widget on which it lies.</summary>
    public Widget RectTransform => field ??= Get<Widget>();

    /// <summary>What this alone does to the widget's look.</summary>
    protected WidgetEffect Effect => field ??= RectTransform.AddEffect();
}
