/*
 * Fills the inherited poster with one world pack, looked up by its zero-based id, and closes once
 * the purchase is reported.
 */
using System.Numerics;
using Game.Data;

namespace Game.Meta;

/// <summary>The pop-up of one world pack.</summary>
public sealed class UIFlashSaleDungeonOfferPanel(WorldPacks packs, OfferDungeonTable table) : UIOfferPanel("Offer/Dungeon_Ribbon")
{
    public void Show(int dungeon)
    {
        OfferDungeonEntity pack = table.Require(dungeon);
        Widget picture = pack.CreatePicture(width: 600);
        picture.At = new Vector2(-20, 100);
        // Bought is asked through a delegate, not stored. IsOpen is also false for a pack without
        // a save item, so such a pack counts as bought.
        Poster.Show(new Offer
        {
            Product = pack.ProductId,
            Picture = picture,
            Colour = pack.Colour,
            Heading = pack.Title,
            Description = pack.Description,
            Rewards = pack.ShownRewards,
            XValue = pack.XValue,
            SaleOff = pack.SaleOff,
            IsBought = () => !packs.IsOpen(dungeon),
            Bought = _ => Close(),
        });
        Show();
    }
}
