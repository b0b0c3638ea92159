using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The shelf's place for world packs: one card, and arrows to the other open packs. Hidden when all are bought.</summary>
public sealed class UIShopOfferDungeon : Widget
{
    private readonly WorldPacks packs;
    private readonly Overlay holder = new();
    private OfferDungeonEntity? current;
    private OfferDungeonEntity? previous;
    private OfferDungeonEntity? next;

    public UIShopOfferDungeon(WorldPacks packs)
    {
        this.packs = packs;
        Size = new Vector2(640, 720);
        IsShown = Follow;
        Children =
        [
            holder,
            new UIArrowButton(-1, () => previous != null, () => Select(previous)) { Anchor = Anchor.Left, At = new Vector2(36, 70) },
            new UIArrowButton(1, () => next != null, () => Select(next)) { Anchor = Anchor.Right, At = new Vector2(-36, 70) },
        ];
        Select(packs.GetCurrentOffer());
    }

    /// <summary>Moves on when the shown pack was bought; false when none is left.</summary>
    private bool Follow()
    {
        if (current != null && !packs.IsOpen(current.Id))
            Select(packs.GetCurrentOffer());
        return current != null;
    }

    private void Select(OfferDungeonEntity? pack)
    {
        foreach (SceneObject card in holder.Children.ToArray())
            card.Destroy();
        current = pack;
        if (pack == null)
            return;

        (previous, next) = (packs.GetPreviousOffer(pack.Id), packs.GetNextOffer(pack.Id));
        holder.Add(new UIShopOfferDungeonItem(pack));
    }
}
