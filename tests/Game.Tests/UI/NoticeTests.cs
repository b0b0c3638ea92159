using Game.UI;
using Play;

namespace Game.Tests.UI;

public sealed class NoticeTests : IDisposable
{
    private readonly ScreenFixture screen = new();
    private readonly List<string> calls = [];

    public void Dispose() => screen.Dispose();

    [Theory]
    [InlineData(ENotice.YesNo, 3)]
    [InlineData(ENotice.OnlyYes, 1)]
    [InlineData(ENotice.OnlyNo, 1)]
    public void Notice_shows_its_buttons_and_accepts_only_the_first_answer(ENotice type, int buttons)
    {
        UINoticePanel notice = PanelManager.ShowNotice("Common/Yes", translate: true, type);
        notice.SetConfirmCallback(() => calls.Add("yes"));
        notice.SetCancelCallback(() => calls.Add("no"));
        screen.Host.Run(0.5);
        UIBaseButton[] shown = [.. notice.FindAllBelow<UIBaseButton>()];
        Assert.Equal(buttons, shown.Length);

        UIBaseButton first = shown.First(button => button is not UICloseButton);
        screen.Tap(first);
        screen.Tap(first);
        screen.Host.Run(0.5);

        Assert.Equal([type == ENotice.OnlyYes ? "yes" : "no"], calls);
        Assert.True(notice.IsGone);
    }

    [Theory]
    [InlineData(null, "ButtonConfirm")]
    [InlineData(false, "ButtonConfirm")]
    [InlineData(true, "ButtonCancel")]
    public void One_answer_of_a_question_is_coral_and_Enter_never_gives_it(bool? defaultAnswer, string coral)
    {
        UINoticePanel question = PanelManager.ShowNotice("?");
        if (defaultAnswer is { } isYes)
            question.SetDefaultAnswer(isYes);

        UIBaseButton answer = question.FindAllBelow<UIBaseButton>().Single(static button => button.Look == ButtonLook.Danger);
        Assert.Equal((coral, false), (answer.Name, answer.IsDefault));
    }

    [Fact]
    public void Notice_closes_even_if_its_callback_throws()
    {
        UINoticePanel notice = PanelManager.ShowNotice("?");
        notice.SetConfirmCallback(() => throw new InvalidOperationException("on purpose"));
        screen.Host.Run(0.5);

        screen.Tap(notice.FindAllBelow<UIBaseButton>().Last(button => button is not UICloseButton));
        screen.Host.Run(0.5);

        Assert.True(notice.IsGone);
    }

    [Fact]
    public void The_last_request_decides_whether_the_waiting_overlay_is_shown()
    {
        WaitingPanel.Show();
        WaitingPanel.Hide();
        WaitingPanel.Show(() => calls.Add("shown"));
        Assert.True(WaitingPanel.IsShown);

        screen.Host.Run(3);
        WaitingPanel.Show();
        screen.Host.Run(3);
        Canvas overlay = Scenes.Current.Children.OfType<Canvas>().Single(canvas => canvas.Order > 0);
        Assert.Null(overlay.FindBelow<UICloseButton>());
        using (Pause.Hold())
            screen.Host.Run(1.5);
        screen.Tap(overlay.FindBelow<UICloseButton>()!);
        Assert.False(WaitingPanel.IsShown);
    }

    [Fact]
    public void A_letter_that_the_game_cannot_draw_is_refused_with_a_message()
    {
        UITextInput name = screen.Manager.Object.Add(new UITextInput { Value = "Zoë 日本" });
        Assert.Equal("Zoë ", name.Value);
        Assert.Empty(screen.Manager.GetPanels<UIToastPanel>());

        name.BeginTyping();
        new Hands(screen.Host).Type("日本!");
        screen.Host.Frame();
        Assert.Equal("Zoë !", name.Value);
        Assert.Single(screen.Manager.GetPanels<UIToastPanel>());
    }

    [Fact]
    public void The_waiting_overlay_cannot_be_closed_below_the_window_of_a_service()
    {
        WaitingPanel.Show();
        ServiceWindow window = PanelManager.Create(new ServiceWindow());
        window.Show();
        Canvas overlay = Scenes.Current.Children.OfType<Canvas>().Single(static canvas => canvas.Name == "Waiting");
        screen.Host.Run(6);
        Assert.Null(overlay.FindBelow<UICloseButton>());

        window.Close();
        screen.Host.Run(0.5);
        Assert.NotNull(overlay.FindBelow<UICloseButton>());
    }

    [Fact]
    public void A_toast_is_above_the_window_of_a_service()
    {
        ServiceWindow window = PanelManager.Create(new ServiceWindow());
        window.Show();
        PanelManager.ShowToast("Type a name first.");

        Assert.IsType<UIToastPanel>(window.FindAbove<Canvas>()!.Children[^1]);
    }

    [Theory]
    [InlineData("closed")]
    [InlineData("dead")]
    [InlineData("closed in set-up")]
    [InlineData("fails")]
    [InlineData("never shown")]
    public void Queue_continues_even_if_a_panel_fails(string fate)
    {
        UIMessagePanel? panel = null;
        Task notified = new NotifyQueueShowPanel<UIMessagePanel>(created =>
        {
            panel = created;
            if (fate == "fails")
                throw new InvalidOperationException("on purpose");
            if (fate != "never shown")
                created.Show();
            if (fate == "closed in set-up")
                created.Close();
        }, "offer").Notify();

        screen.Host.Run(1);
        Assert.Equal(fate is "closed" or "dead" or "never shown", !notified.IsCompleted);
        if (fate == "closed")
            panel!.Close();
        if (fate == "dead")
            panel!.Destroy();
        screen.Host.Run(fate == "never shown" ? 11 : 0.1);

        Assert.True(notified.IsCompleted);
        Assert.Equal(fate == "fails", notified.IsFaulted);
    }

    private sealed class ServiceWindow : Panel
    {
        public override bool IsAboveWaiting => true;
    }
}
