namespace Game.UI;

/// <summary>A condition for showing a <see cref="NoticeIcon"/>.</summary>
public interface INoticeHandler
{
    bool CheckState();
}
