using System.Numerics;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>A tall card with a heap of parcels, what they hold, and the button that buys or claims them.</summary>
internal sealed class UIParcelCard : Widget
{
    private const float CardHeight = 600;

    /// <summary>The parcels of a heap from back to front; a heap of n takes the last n.</summary>
    private static readonly (Vector2 At, float Size)[] Heap = [(new(-98, 4), 160), (new(96, 0), 150), (new(0, 16), 220)];

    private UIParcelCard(string title, ERarity colour, int parcels, IReadOnlyList<LootParams> rewards, Widget button, UIDoneMark? done)
    {
        Size = new Vector2(rewards.Count > 1 ? 400 : 290, CardHeight);
        Widget heap = new() { At = new Vector2(parcels == 2 ? -30 : 0, 92), Children = [UIPrizeButton.Rays(Size.X - 30)] };
        for (int i = Heap.Length - parcels; i < Heap.Length; i++)
        {
            string parcel = $"play-gifts/parcel.{((int)colour + i) % 5}";
            heap.Add(new Image(parcel) { At = Heap[i].At - new Vector2(0, (220 - Heap[i].Size) / 3), Size = new Vector2(Heap[i].Size) });
        }

        Children =
        [
            new UICardFrame(() => colour),
            heap,
            new Label { Key = title, Style = TextStyle.Button, MaxWidth = Size.X - 56, Anchor = Anchor.Top, At = new Vector2(0, -34) },
            new Widget { At = new Vector2(0, -80), Children = [UIOfferRewards.InRow(rewards.Take(3), 110, ERarity.Rare)] },
            new Widget { At = new Vector2(0, -212), Children = done == null ? [button] : [button, done] },
        ];
    }

    /// <param name="size">0 to 2; a larger bundle has more parcels and a rarer colour.</param>
    /// <param name="product">Its name heads the card.</param>
    /// <param name="rewards">The first three are shown.</param>
    /// <param name="isBought">Null for a bundle that can be bought again.</param>
    public static UIParcelCard ForSale(int size, string product, IReadOnlyList<LootParams> rewards, Func<bool>? isBought = null)
    {
        size = Math.Clamp(size, 0, Heap.Length - 1);
        UIBuyButton buy = new() { Product = () => product, Width = 260, IsShown = () => isBought?.Invoke() != true };
        UIDoneMark? done = isBought == null ? null : new UIDoneMark("Offer/Bought", letterSize: 36) { IsShown = isBought };
        return new UIParcelCard($"Product/{product}", ERarity.Rare + size, size + 1, rewards, buy, done) { Name = product };
    }

    public static UIParcelCard FreeGift(LootParams reward, Func<bool> isClaimed, Func<List<LootParams>?> claim)
    {
        UIBaseButton button = new()
        {
            Name = "ButtonGift",
            Key = "Common/Free",
            Width = 220,
            IsDefault = true,
            IsShown = () => !isClaimed(),
            Clicked = () => PrizeAnswers.Show(claim(), PrizeAnswers.AlreadyClaimed),
        };
        button.Add(new Image(Kit.Badge) { Size = new Vector2(40), Anchor = Anchor.TopRight, At = new Vector2(38, 22) });
        return new UIParcelCard("Events/DailyGift", ERarity.UnCommon, 1, [reward], button, new UIDoneMark("Common/Claimed", letterSize: 32) { IsShown = isClaimed });
    }
}
