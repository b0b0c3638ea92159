using Game.UI;

namespace Game.Guilds;

/// <summary>Asks for confirmation before a member leaves, is kicked or promoted, or the guild is deleted. Enter means "No".</summary>
public sealed class UIGuildQuestionPanel : BaseGuildDialog
{
    private string question = "";
    private Action? confirmed;

    public UIGuildQuestionPanel() => Content = new UIWindow
    {
        Title = "Guild/Title_Question",
        HasClose = true,
        MinWidth = 700,
        Body = new Column
        {
            Spacing = 36,
            Children =
            [
                new UISpeech(() => question, isPlain: true),
                new Row
                {
                    Spacing = Kit.Gap,
                    Children =
                    [
                        new UIBaseButton { Name = "ButtonCancel", Key = "Common/No", MinWidth = 220, IsDefault = true, Clicked = Close },
                        new UIBaseButton { Name = "ButtonConfirm", Key = "Common/Yes", Look = ButtonLook.Danger, MinWidth = 220, Clicked = Confirm },
                    ],
                },
            ],
        },
    };

    public void Show(string question, Action confirmed)
    {
        (this.question, this.confirmed) = (question, confirmed);
        Show();
    }

    private void Confirm()
    {
        if (!IsOpen)
            return;

        Close();
        confirmed!();
    }
}
