/*
 * Shows the heading of one hero from a function that returns its save record. Every text, icon and
 * visibility test calls that function again, so the owner changes the hero without touching this
 * view.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>Name, element, level and stars of one hero record, which need not be the player's. A locked hero shows no level or stars.</summary>
public sealed class UIInventoryHeroInfoView : Column
{
    public UIInventoryHeroInfoView(Func<HeroSave> hero)
    {
        // Created ahead of the children because the same instance is both placed in the column and
        // exposed.
        Stars = new UIStarHolder(56) { StarsActive = () => hero().Star, IsShown = () => hero().IsUnlocked };
        Spacing = 2;
        Children =
        [
            new UIHeader
            {
                MinWidth = 460,
                TitleText = () => LocalizeText.GetLocalize(hero().Type),
                Children =
                [
                    new Image
                    {
                        // The element has no picture of its own here; the icon is that of the
                        // stone resource in the hero's table row.
                        Sprite = () => ResourcesLoader.GetSprite(AtlasName.Resources, DataManager.Base.Hero.GetHero(hero().Type).StoneResource)?.Name,
                        Anchor = Anchor.Left, Size = new Vector2(64), At = new Vector2(34, -6),
                    },
                    new Label { Text = () => $"Lv. {hero().Level}", Style = TextStyle.Label, Anchor = Anchor.Right, At = new Vector2(-28, -6), IsShown = () => hero().IsUnlocked },
                ],
            },
            Stars,
        ];
    }

    /// <summary>
    /// Exposed so that the owner can play the star animation after a star-up.
    /// </summary>
    public UIStarHolder Stars { get; }
}
