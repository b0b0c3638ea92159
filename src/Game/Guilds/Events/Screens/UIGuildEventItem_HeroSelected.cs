using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Guilds;

/// <summary>One play: the hero's face and the points that it has earned.</summary>
public sealed class UIGuildEventItem_HeroSelected : Widget
{
    public static readonly Vector2 Room = new(84);

    public UIGuildEventItem_HeroSelected(HeroSelectedData play)
    {
        Size = Room;
        Add(new Image { Size = new Vector2(78), Anchor = Anchor.TopLeft }).Show(ResourcesLoader.GetSprite(AtlasName.Avatar, play.Hero));
        Add(new Plate(Kit.Level)
        {
            Anchor = Anchor.BottomRight,
            Size = new Vector2(42),
            Children = [new Label { Text = () => $"{play.GuildPointClaimed}", Style = TextStyle.Number with { Size = 24 } }],
        });
    }
}
