using Game.Core;

namespace Game.UI;

public sealed partial class PanelManager
{
    /// <summary>Says something and asks for an answer. Title and callbacks are set on what it returns.</summary>
    public static UINoticePanel ShowNotice(string message, bool translate = false, ENotice noticeType = ENotice.YesNo)
    {
        UINoticePanel notice = Open<UINoticePanel>();
        notice.SetText(translate ? LocalizeText.GetLocalize(message) : message, noticeType: noticeType);
        return notice;
    }
}
