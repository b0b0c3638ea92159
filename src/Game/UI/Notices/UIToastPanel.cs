namespace Game.UI;

/// <summary>A short message that closes by itself.</summary>
public sealed class UIToastPanel : Panel
{
    private string description = "";

    public UIToastPanel()
    {
        TouchMode = TouchMode.Transparent;
        OverrideBack = true;
        Content = new UIToast(() => description, hasMark: false) { Picture = static () => Kit.Toast };
    }

    /// <summary>The message may belong to the window of an external service, which would cover it.</summary>
    public override bool IsAboveWaiting { get; } = WaitingPanel.IsCovered;

    public float Seconds { get; set; } = 1;

    public void SetText(string notice) => description = notice;

    public override void Show()
    {
        base.Show();

        // Does not block the screen below.
        TouchMode = TouchMode.Transparent;
        TimeOut(Seconds);
    }
}
