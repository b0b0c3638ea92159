namespace Game.UI;

/// <summary>A reason for a <see cref="NoticeIcon"/>.</summary>
public interface INoticeHandler
{
    bool CheckState();
}
