using System.Numerics;
using Game.UI;

namespace Game.Guilds;

/// <summary>The list of regions for a new guild.</summary>
public sealed class UIGuildCreate_RegionPanel : BaseGuildDialog
{
    public UIGuildCreate_RegionPanel(GuildRegionTable regions) => Content = new UIWindow
    {
        Title = "Guild/Title_Region",
        HasClose = true,
        Body = new Grid
        {
            Columns = 2,
            Cell = new Vector2(400, 96),
            Spacing = new Vector2(Kit.Gap),
            Padding = new Edges(8, 16, 8, 0),
            Children = [.. regions.Rows.Select(region => new UIBaseButton { Name = $"ButtonRegion{region.Id}", Look = ButtonLook.Violet, Text = () => region.Title, Clicked = () => OnRegionClicked(region.Id) })],
        },
    };

    private void OnRegionClicked(int region)
    {
        Messenger.Broadcast(EventKey.GuildRegion, region);
        Close();
    }
}
