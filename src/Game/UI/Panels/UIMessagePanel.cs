namespace Game.UI;

/// <summary>A plain message in a window, closed by the player.</summary>
public class UIMessagePanel : Panel
{
    private string message = "";

    public UIMessagePanel()
    {
        Content = new UIWindow
        {
            Title = "Notice/Title",
            HasClose = true,
            MinWidth = 640,
            Body = new Column
            {
                Spacing = 36,
                Children =
                [
                    new Label { Text = () => message, Style = TextStyle.Body with { Size = 28 }, Wraps = true, MaxWidth = 680, Margin = new Edges(12, 24, 12, 0) },
                    new UIBaseButton { Look = ButtonLook.Primary, Key = "Common/OK", MinWidth = 220, Clicked = Close },
                ],
            },
        };
        Veil!.Closes = true;
    }

    public void SetUp(string text)
    {
        message = text;
        Show();
    }
}

/// <summary>The one message at a time that a whole flow shares, with a call once it is gone.</summary>
public sealed class MessagePanel : UIMessagePanel
{
    private Action? onClose;

    /// <summary>The one that is there already, or a new one.</summary>
    public static MessagePanel Create() =>
        PanelManager.Instance?.Object.Children.OfType<MessagePanel>().FirstOrDefault(static panel => !panel.IsGone) ?? PanelManager.Create<MessagePanel>();

    public void SetUp(string message, Action onClose)
    {
        this.onClose = onClose;
        SetUp(message);
    }

    public override void Deactive()
    {
        if (IsGone)
            return;

        base.Deactive();
        onClose?.Invoke();
    }
}

/// <summary>A line at the top that says briefly how something went, with a sound, and goes by itself.</summary>
public sealed class QuickNoti : Panel
{
    private string message = "";
    private string picture = Kit.Toast;

    public QuickNoti()
    {
        TouchMode = TouchMode.Transparent;
        Content = new Plate
        {
            Picture = () => picture,
            Anchor = Anchor.Top,
            Margin = new Edges(0, 130, 0, 0),
            MinWidth = 360,
            Height = 72,
            Components = [new UITweenFadeMove { Offset = new(0, 60) }],
            Children = [new Label { Text = () => message, Style = TextStyle.Label, Margin = new Edges(84, 0, 36, 4) }],
        };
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
