using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Guilds;

/// <summary>Today's plays of an event in a strip that scrolls sideways, and the sum of their points.</summary>
public sealed class UIGuildEventItem_HeroSelectPlaceHolder : Plate
{
    public UIGuildEventItem_HeroSelectPlaceHolder(GuildEventItem item) : base(Kit.Well)
    {
        Height = 100;
        Children =
        [
            new ScrollList<HeroSelectedData>
            {
                Anchor = Anchor.Fill,
                Margin = new Edges(10, 8, 126, 8),
                IsVertical = false,
                IsHorizontal = true,
                Spacing = new Vector2(6, 0),
                RowSize = UIGuildEventItem_HeroSelected.Room,
                Items = () => item.Event.SelectedHeroes,
                Row = static play => new UIGuildEventItem_HeroSelected(play),
            },
            new Label
            {
                Key = "GuildEvent/NoPlays",
                Style = TextStyle.Body with { Size = 23, Color = Kit.Disabled },
                MaxWidth = 350,
                At = new Vector2(-58, 0),
                IsShown = () => item.Event.SelectedHeroes.Count == 0,
            },
            new Row
            {
                Anchor = Anchor.Right,
                At = new Vector2(-14, 0),
                Spacing = 4,
                Children =
                [
                    new Image("resources/GuildPoint") { Size = new Vector2(54) },
                    new Label { Name = "TotalPoints", Text = () => $"{item.Event.GetAllGuildPoint()}", Style = TextStyle.Button, MaxWidth = 56 },
                ],
            },
        ];
    }
}
