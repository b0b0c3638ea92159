/*
 * Shows one skin as a card in a list beside a preview. The card stores no state: the preview tells
 * which skin is selected and which hero is being dressed, and the service tells what is owned. A
 * tap only broadcasts the skin; buying and wearing happen elsewhere.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>The card of one skin: portrait, name, and its price or whether it is owned or worn.</summary>
internal sealed class UIHeroSkinItem : UIBaseButton
{
    private readonly HeroSkinEntity entity;
    /// <summary>
    /// Shared with the owner of the card and read for both the selection and the hero whose worn
    /// skin is compared.
    /// </summary>
    private readonly UIHeroSkinPreviewView preview;

    public UIHeroSkinItem(HeroSkinEntity skin, HeroSkinService skins, UIHeroSkinPreviewView preview)
    {
        (entity, this.preview) = (skin, preview);
        Name = $"Skin{skin.SkinId}";
        Look = ButtonLook.None;
        Size = new Vector2(284, 510);
        Padding = 0;
        Sound = "SFX/UI/sfx_tab";
        Add(new UICardFrame(() => skin.Rarity) { IsSelected = () => IsSelected });
        Add(new Column
        {
            Anchor = Anchor.Fill,
            Margin = new Edges(22, 24, 22, 30),
            Spacing = 14,
            Children =
            [
                new Image
                {
                    // The picture is found by the skin's id, as are the name and description keys
                    // below, so a new skin needs entries for all of them.
                    Sprite = () => ResourcesLoader.GetSprite(AtlasName.Skin, skin.SkinId)?.Name,
                    Size = new Vector2(228),
                    Children =
                    [
                        new Image("heroes/portrait.frame") { Size = new Vector2(244) },
                        new Image("features-2/lock") { Anchor = Anchor.BottomRight, Size = new Vector2(60), At = new Vector2(8, -8), IsShown = () => !skins.IsUnlocked(skin) },
                    ],
                },
                new Label { Key = $"Skin_Name/{skin.SkinId}", Style = TextStyle.Button, Margin = new Edges(0, 10, 0, 0) },
                new Label { Key = $"Skin_Description/{skin.SkinId}", Style = TextStyle.Body with { Size = 22, LineHeight = 1.15f }, Wraps = true, Width = 236, Grow = 1 },
                new Plate(Kit.Pill)
                {
                    Size = new Vector2(224, 56),
                    Children =
                    [
                        new Label { Key = "Skin/Worn", Style = TextStyle.Label, Tint = Kit.Good, IsShown = () => IsWorn },
                        new Label { Key = "Skin/Owned", Style = TextStyle.Label, IsShown = () => skins.IsUnlocked(skin) && !IsWorn },
                        new Widget { IsShown = () => !skins.IsUnlocked(skin), Children = [Price()] },
                    ],
                },
            ],
        });
    }

    public bool IsSelected => preview.Skin == entity;

    /// <summary>
    /// Worn by the hero in the preview. The same skin can read as worn for one hero and merely
    /// owned for another.
    /// </summary>
    private bool IsWorn => preview.HeroSave.SkinEquipped == entity.SkinId;

    /// <summary>
    /// Sends the whole table entry, not the id, so listeners need no lookup.
    /// </summary>
    protected override void Action() => Messenger.Broadcast(EventKey.HeroSkinSelected, entity);

    /// <summary>
    /// Called once, while the card is built. A store price is a function, so the label asks the
    /// store again on each read; a resource price comes from the table and is written once.
    /// </summary>
    private Widget Price()
    {
        if (entity.IsIAP)
            return new Label { Text = () => Host.Current.Get<IAPManager>().GetPriceFormat(entity.ProductId), Style = TextStyle.Label };

        UIIconText price = new();
        // A skin with neither a store product nor a resource cost gets an empty price widget.
        if (entity.Cost?.Data is ResourceData cost)
        {
            price.Set(cost);
            price.SetAmountFormat(cost.Value.ScoreShow());
        }

        return price;
    }
}
