using System.Numerics;
using Game.UI;

namespace Game.Guilds;

/// <summary>The map on which a new guild picks its region.</summary>
public sealed class UIGuildCreate_RegionPanel : BaseGuildDialog
{
    public UIGuildCreate_RegionPanel(GuildRegionTable regions) => Content = new UIWindow
    {
        Title = "Guild/Title_Region",
        HasClose = true,
        Body = new Image("guild-scenes/map") { Children = [.. regions.Rows.Select(RegionButton)] },
    };

    private UIBaseButton RegionButton(GuildRegionEntity region) => new()
    {
        Name = $"ButtonRegion{region.Id}",
        Look = region.Id == 0 ? ButtonLook.Secondary : ButtonLook.Violet,
        Size = new Vector2(240, 78),
        At = new Vector2(region.MapX, region.MapY),
        Text = () => region.Title,
        Clicked = () => OnRegionClicked(region.Id),
    };

    private void OnRegionClicked(int region)
    {
        Messenger.Broadcast(EventKey.GuildRegion, region);
        Close();
    }
}
