namespace Game.UI;

/// <summary>A window with a message and a close button.</summary>
public class UIMessagePanel : Panel
{
    private string description = "";

    public UIMessagePanel() => Content = new UIWindow
    {
        Title = "Notice/Title",
        HasClose = true,
        MinWidth = 640,
        Body = new Column
        {
            Spacing = 36,
            Children =
            [
                new UISpeech(() => description),
                new UIBaseButton { Look = ButtonLook.Primary, Key = "Common/OK", IsDefault = true, MinWidth = 220, Clicked = Close },
            ],
        },
    };

    public void SetUp(string text)
    {
        description = text;
        Show();
    }
}
