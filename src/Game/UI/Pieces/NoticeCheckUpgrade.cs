namespace Game.UI;

/// <summary>The last battle went so that something can be upgraded now.</summary>
public sealed class NoticeCheckUpgrade : INoticeHandler
{
    public bool CheckState() => Preferences.Get("LastResult", 0) == 2;
}
