namespace Game.UI;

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

    public override void Deactivate()
    {
        if (IsGone)
            return;

        base.Deactivate();
        onClose?.Invoke();
    }
}
