using Game.Core;

namespace Game.UI;

/// <summary>
/// A message with buttons. Only the first answer counts. Closing the panel in another way gives no answer. A question with two
/// answers is asked before something is given up, so one of them is coral: "Yes", unless it is the default answer.
/// </summary>
public sealed class UINoticePanel : Panel
{
    private readonly UIWindow window;
    private readonly UIBaseButton confirmButton;
    private readonly UIBaseButton cancelButton;
    private string descriptionTxt = "";
    private bool isQuestion = true;
    private Action? confirmCallback;
    private Action? cancelCallback;

    public UINoticePanel()
    {
        confirmButton = new UIBaseButton
        {
            Name = "ButtonConfirm",
            Text = () => LocalizeText.GetLocalize(isQuestion ? LocalizeKey.CommonKey._Yes : LocalizeKey.CommonKey._OK),
            MinWidth = 220,
            Clicked = ConfirmOnClicked,
        };
        cancelButton = new UIBaseButton { Name = "ButtonCancel", Key = "Common/No", MinWidth = 220, Clicked = CancelOnClicked };
        Content = window = new UIWindow
        {
            Title = "Notice/Title",
            HasClose = true,
            MinWidth = 640,
            Body = new Column
            {
                Spacing = 36,
                Spread = Align.Stretch,
                Children =
                [
                    new UISpeech(() => descriptionTxt),
                    new Row { Spacing = Kit.Gap, Children = [cancelButton, confirmButton] },
                ],
            },
        };
        SetBackgroundClosable(true);
    }

    public void SetText(string notice, Action? confirmCallback = null, Action? cancelCallback = null, ENotice noticeType = ENotice.YesNo)
    {
        descriptionTxt = notice;
        isQuestion = noticeType != ENotice.OnlyYes;
        this.confirmCallback = confirmCallback;
        this.cancelCallback = cancelCallback;
        window.HasClose = noticeType == ENotice.YesNo;
        cancelButton.SetActive(noticeType != ENotice.OnlyYes);
        confirmButton.SetActive(noticeType != ENotice.OnlyNo);
        confirmButton.IsDefault = noticeType == ENotice.OnlyYes;
        cancelButton.IsDefault = noticeType == ENotice.OnlyNo;
        confirmButton.Look = noticeType == ENotice.YesNo ? ButtonLook.Danger : ButtonLook.Primary;
    }

    /// <summary>Sets the button that Enter presses. By default, Enter answers nothing and closes the question.</summary>
    public void SetDefaultAnswer(bool isYes)
    {
        (confirmButton.IsDefault, cancelButton.IsDefault) = (isYes, !isYes);
        (confirmButton.Look, cancelButton.Look) = isYes ? (ButtonLook.Primary, ButtonLook.Danger) : (ButtonLook.Danger, ButtonLook.Secondary);
    }

    public void SetTitle(string title)
    {
        window.Title = null;
        window.TitleText = () => title;
    }

    public void SetConfirmCallback(Action? action) => confirmCallback = action;

    public void SetCancelCallback(Action? action) => cancelCallback = action;

    /// <summary>Sets whether the panel can be closed without an answer: by a touch outside, the close button or Esc.</summary>
    public void SetBackgroundClosable(bool closable)
    {
        Veil!.Closes = closable;
        window.HasClose &= closable;
        OverrideBack = !closable;
    }

    public void ConfirmOnClicked() => Answer(confirmCallback);

    public void CancelOnClicked() => Answer(cancelCallback);

    private void Answer(Action? callback)
    {
        if (!IsOpen || TouchMode == TouchMode.Blocked)
            return;

        TouchMode = TouchMode.Blocked;
        try
        {
            callback?.Invoke();
        }
        finally
        {
            Close();
        }
    }
}
