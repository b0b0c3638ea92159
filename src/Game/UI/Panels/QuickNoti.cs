namespace Game.UI;

/// <summary>A line at the top that says briefly how something went, with a sound, and goes by itself.</summary>
public sealed class QuickNoti : Panel
{
    private string message = "";
    private string picture = Kit.Toast;

    public QuickNoti()
    {
        TouchMode = TouchMode.Transparent;
        Content = new UIToast(() => message, hasMark: true) { Picture = () => picture };
    }

    public string Sfx { get; init; } = "SFX/UI/sfx_popup_common";

    /// <param name="message">What to say.</param>
    /// <param name="isGood">Marks it as a success or a failure; without it, it is only news.</param>
    public void SetUp(string message, bool? isGood = null)
    {
        this.message = message;
        picture = isGood switch { true => Kit.ToastGood, false => Kit.ToastBad, null => Kit.Toast };
        PlaySFX(Sfx);
        Show();
        TimeOut(2);
    }
}
