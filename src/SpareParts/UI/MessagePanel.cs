namespace Game.UI;

/// <summary>A message that is shown at most once at a time, with a callback when it is closed.</summary>
public sealed class MessagePanel : UIMessagePanel
{
    private Action? onClose;

    /// <summary>Returns the open message, or creates one.</summary>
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
