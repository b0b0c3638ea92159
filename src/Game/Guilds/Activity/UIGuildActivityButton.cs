using System.Numerics;
using Game.Online;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>A tab of the activity screen.</summary>
internal sealed class UIGuildActivityButton : UIButtonTab
{
    /// <param name="activity">Selects the tab's text.</param>
    /// <param name="hasNews">Shows a red dot while it is true.</param>
    public UIGuildActivityButton(EGuildActivity activity, Func<bool>? hasNews = null)
    {
        Name = $"Tab{activity}";
        Key = TitleKey = $"Guild/Title_Activity_{activity}";
        Width = 270;
        if (hasNews != null)
            Add(new Image(Kit.Badge) { Size = new Vector2(34), Anchor = Anchor.TopRight, At = new Vector2(30, 20), IsShown = hasNews });
    }

    public string TitleKey { get; }
}
