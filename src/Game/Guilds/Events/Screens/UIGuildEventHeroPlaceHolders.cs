using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Guilds;

/// <summary>A row of heroes that scrolls sideways.</summary>
public sealed class UIGuildEventHeroPlaceHolders : Plate
{
    public const float RowWidth = 860;

    /// <summary>The size of one portrait with its caption.</summary>
    public static readonly Vector2 ItemSize = new(180, 222);

    public UIGuildEventHeroPlaceHolders(Func<IReadOnlyList<GuildEventHero>> heroes, Func<GuildEventHero, Widget> portrait) : base(Kit.Well)
    {
        Size = new Vector2(RowWidth, 250);
        Children =
        [
            new ScrollList<GuildEventHero>
            {
                Anchor = Anchor.Fill,
                Margin = 8,
                Padding = new Edges(8, 4),
                IsVertical = false,
                IsHorizontal = true,
                Spacing = new Vector2(8, 0),
                RowSize = ItemSize,
                Items = heroes,
                Row = portrait,
            },
            new Label
            {
                Text = () => EmptyKey() == "" ? "" : LocalizeText.GetLocalize(EmptyKey()),
                Style = TextStyle.Body with { Color = Kit.Disabled },
                Wraps = true,
                MaxWidth = RowWidth - 120,
                IsShown = () => heroes().Count == 0,
            },
        ];
    }

    /// <summary>The text that says why the row is empty; "" while that is not known yet.</summary>
    public Func<string> EmptyKey { get; init; } = static () => "";
}
