namespace Game.UI;

/// <summary>Makes a widget that stands out from its button press that button.</summary>
public sealed class ButtonPart : Component, IPointerListener
{
    private IPointerListener? Whole => field ??= Object.FindAbove<Button>();

    void IPointerListener.OnPointerDown(Press press) => Whole?.OnPointerDown(press);

    void IPointerListener.OnPointerClick(Press press) => Whole?.OnPointerClick(press);

    void IPointerListener.OnPointerExit(Press press) => Whole?.OnPointerExit(press);
}
