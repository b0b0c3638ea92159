namespace Game.UI;

/// <summary>A small button with an icon before its text.</summary>
public class UIToolButton : UIBaseButton
{
    public UIToolButton(string name, string? icon = null)
    {
        Name = name;
        Look = ButtonLook.Violet;
        Height = 78;
        Padding = new Edges(18, 6, 22, 18);
        Icon = () => icon;
        IconSize = 48;
    }
}
