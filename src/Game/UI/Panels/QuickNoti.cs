namespace Game.UI;

/// <summary>A short message about a success or failure at the top of the screen, with a sound. Closes by itself.</summary>
public sealed class QuickNoti : Panel
{
    private string messageText = "";
    private string picture = Kit.Toast;

    public QuickNoti()
    {
        TouchMode = TouchMode.Transparent;
        Content = new UIToast(() => messageText, hasMark: true) { Picture = () => picture };
    }

    public string Sfx { get; init; } = "SFX/UI/sfx_popup_common";

    /// <param name="message">The message.</param>
    /// <param name="isGood">Whether it is a success or a failure. Null is neutral.</param>
    public void SetUp(string message, bool? isGood = null)
    {
        this.messageText = message;
        picture = isGood switch { true => Kit.ToastGood, false => Kit.ToastBad, null => Kit.Toast };
        PlaySFX(Sfx);
        Show();
        TimeOut(2);
    }
}
