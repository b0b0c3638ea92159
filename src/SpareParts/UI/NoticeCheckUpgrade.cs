namespace Game.UI;

/// <summary>Shown when the last battle made an upgrade possible.</summary>
public sealed class NoticeCheckUpgrade : INoticeHandler
{
    public bool CheckState() => Preferences.Get("LastResult", 0) == 2;
}
