/*
 * Lets the player fill the wishlist by picking from three cards at a time. Show deals an offer,
 * and the buff event leads to OnPicked, which stores the pick in TowerService and starts Continue.
 * That flies the card to its socket, waits for the spins to end, then deals again or closes the
 * panel. The service holds the picks; the panel only keeps back the newest one through Arriving
 * until its card has landed.
 */
using System.Numerics;
using Game.Battle;
using Game.Data;
using Game.Meta;
using Game.UI;
using Game.Visuals;

namespace Game.Modes;

/// <summary>Fills the wishlist, one of three cards at a time. Each pick is saved at once, so the player may leave and come back.</summary>
public sealed class UITowerPreBuffChoicePanel : Panel
{
    private const int Slots = 3;
    private const float FirstSpin = 0.4f;
    private const float SpinPerCard = 0.5f;
    private const float FlightSeconds = 0.45f;

    /// <summary>How long the full wishlist is seen before the panel closes.</summary>
    private const float SecondsWhenFull = 0.5f;

    private readonly TowerService tower;
    private readonly UITowerStageBuffWishlist wishlistBuff;
    private readonly UIBuffItem[] buffItems = [.. Enumerable.Range(1, Slots).Select(static number => new UIBuffItem(EPickBuffType.Normal, number) { SendEvent = false })];

    public UITowerPreBuffChoicePanel(TowerService tower)
    {
        this.tower = tower;
        wishlistBuff = new UITowerStageBuffWishlist(tower, socketWidth: 132) { At = new Vector2(0, -440) };
        FilledText title = new("Tower/PickCard");
        Add(new Veil { Top = Kit.Veil.WithAlpha(0.96f), Bottom = Color.Hex("2A1B5E").WithAlpha(0.96f) }, index: 0);
        // The condition holds only while this panel is on top, so the keys are not meant for the
        // cards when another panel covers them.
        Add(new CardKeys(buffItems, () => PanelManager.Instance?.Top == this));
        Content = new Overlay
        {
            Components = [new UITweenFadeMove()],
            Children =
            [
                new UISunburst { Size = new Vector2(3000), Light = static () => ElementShades.Physical.Base.WithAlpha(0.2f) },
                new UIRibbon { Text = () => title.With(Math.Min(ShownCount + 1, TowerGameSaves.WishlistSize), TowerGameSaves.WishlistSize), At = new Vector2(0, 454) },
                new Row { Spacing = 56, At = new Vector2(0, 32), Children = [.. buffItems] },
                wishlistBuff,
                new UIScreenBar(),
            ],
        };
    }

    public IReadOnlyList<UIBuffItem> Cards => buffItems;

    /// <summary>
    /// Leaves out a card in flight, so the title changes when it lands. After a third pick the
    /// count is 3 - 1 = 2 and the title still says 3; on landing it says 4. The minimum in the
    /// title keeps a full wishlist at 5 instead of 6.
    /// </summary>
    private int ShownCount => tower.Wishlist.Count - wishlistBuff.Arriving;

    public override void Show()
    {
        base.Show();
        Offer();
    }

    protected override void OnCreated() => Listen(EventKey.CastBuffToMainPlayer, OnPicked);

    private void Offer()
    {
        // Each entity takes the card at its own index, so an offer may hold no more than Slots
        // entities. The spins get 0.4, 0.9 and 1.4, so the cards stop from left to right.
        foreach ((int index, BuffEntity entity) in tower.DrawOffer(Slots).Index())
        {
            UIBuffItem card = buffItems[index];
            card.SetEntity(entity);
            card.Level = tower.LevelOf(entity.Type);
            card.SetInfo();
            card.Run(card.PlayAnimation(FirstSpin + SpinPerCard * index));
        }

        Screens.Current.Focus(null);
    }

    private void OnPicked(EBuff buff)
    {
        // The event carries a buff but no card, so the card is found by IsPicked. Events that come
        // while the panel is shut, or with none of its cards picked, are ignored.
        if (!IsOpen || Array.Find(buffItems, static card => card.IsPicked) is not { } picked)
            return;

        tower.Pick(buff);
        foreach (UIBuffItem card in buffItems)
            card.Freeze();
        // Continue runs at once up to its first unfinished wait, so Arriving is already 1 when
        // this method returns and no frame shows the new pick in its socket too early.
        Run(Continue(picked));
    }

    private async Task Continue(UIBuffItem picked)
    {
        // Pick has already added the buff, so the last index of the wishlist is the socket to fly
        // to.
        UITowerStageBuffItem socket = wishlistBuff.BuffItems[tower.Wishlist.Count - 1];
        wishlistBuff.Arriving = 1;
        await Fly(picked, socket);
        wishlistBuff.Arriving = 0;
        socket.Punch();
        Sounds.Play("Tower/Socket");

        // A card that is still spinning would stop during its next offer.
        await Until(() => !Array.Exists(buffItems, static card => card.IsSpinning));
        if (tower.CanPick)
        {
            Offer();
            return;
        }

        await Wait(SecondsWhenFull);
        Close();
    }

    private async Task Fly(UIBuffItem card, Widget socket)
    {
        // Both centres are turned into screen positions first, because card and socket lie in
        // different parents.
        Vector2 offset = socket.ToScreen(socket.Area.Centre) - card.ToScreen(card.Area.Centre);
        Vector2 size = socket.Size / card.Size;
        WidgetEffect flight = card.AddEffect();
        await Until(Tweens.Count(this, 0, 1, FlightSeconds, done => (flight.Shift, flight.Scale) = (offset * done, Vector2.Lerp(Vector2.One, size, done))).With(Ease.InBack));
        // Removing the effect puts the card back in its place at full size. It is concealed with
        // no wait in between, so it is not seen there.
        card.RemoveEffect(flight);
        card.Conceal();
    }
}
