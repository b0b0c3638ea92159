using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Guilds;

/// <summary>The player's honour points, in the upper right corner. They come from the activity record, not from the wallet.</summary>
public sealed class UIGuildHonorPointPanel : UIPill
{
    private readonly GameGuildService guilds = Host.Current.Get<GameGuildService>();

    public UIGuildHonorPointPanel()
    {
        Anchor = Anchor.TopRight;
        Margin = new Edges(0, 34, 40, 0);
        Icon = static () => "resources/HonorPoint";
        Text = () => $"{((double)guilds.ActivityPackage.GuildHonorPoint).AsScore()}";
        Add(new UITweenFadeMove { Offset = new Vector2(0, 160) });
    }

    protected override void OnEnabled() => guilds.ActivityListener.OnUpdateHonorPoint += Changed;

    protected override void OnDisabled() => guilds.ActivityListener.OnUpdateHonorPoint -= Changed;

    private void Changed(int honour) => IconPlace.Punch();
}
