using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>One gun offer: the hero drops in with the gun, beside the three rewards and the price. It can still be bought after its end.</summary>
public sealed class UIHotSaleGunTrialDetailPanel : Panel
{
    private const float TextWidth = 620;

    private readonly HotSaleGunTrialTable table;
    private readonly IAPManager store;
    private readonly UIPlayerActor actor = new() { FigureHeight = 370 };
    private readonly Row body;
    private HotSaleGunTrialSave? offer;

    public UIHotSaleGunTrialDetailPanel(HotSaleGunTrialTable table, IAPManager store)
    {
        (this.table, this.store) = (table, store);
        body = new Row
        {
            Spacing = 40,
            Children =
            [
                new Widget
                {
                    Size = new Vector2(620, 680),
                    Children =
                    [
                        new UICardFrame(() => offer?.Rarity ?? ERarity.Epic),
                        new Widget
                        {
                            Anchor = Anchor.Fill,
                            Margin = new Edges(14, 19, 14, 22),
                            IsClipping = true,
                            Children =
                            [
                                new Image(Kit.Rays) { Size = new Vector2(820), At = new Vector2(0, 30), Alpha = 0.5f, Components = [new Spinner { DegreesPerSecond = 14 }] },
                                new UIHeroPedestal(actor) { Anchor = Anchor.Bottom, At = new Vector2(-16, 16) },
                            ],
                        },
                    ],
                },
            ],
        };
        Content = new UIWindow { Title = "GunOffer/Title", HasClose = true, Body = body };
    }

    public void Show(HotSaleGunTrialSave offer)
    {
        this.offer = offer;
        EquipmentEntity gun = offer.Gun ?? throw new ArgumentException($"{offer.WeaponId} is no gun", nameof(offer));
        body.Add(Terms(offer, gun, table.Require(offer.Rarity)));
        actor.Gun = gun.Id;
        actor.Show(DataManager.Save.User.HeroCurrent);
        Show();
        actor.DropIn("idle/normal", landed: actor.PlayVFXAppear);
    }

    /// <summary>A purchase that was pending may be delivered while the panel is still open.</summary>
    public override void OnUpdate()
    {
        if (offer is { IsActivated: false })
            Close();
    }

    private Column Terms(HotSaleGunTrialSave shown, EquipmentEntity gun, HotSaleGunTrialEntity terms)
    {
        Row rewards = new() { Spacing = 28 };
        foreach (LootParams reward in terms.RewardsWith(gun))
        {
            UIInventorySlot slot = rewards.Add(new UIInventorySlot { TileWidth = reward.Type == ELootType.Equipment ? 180 : 144 });
            slot.SetItem(UIHelper.CreateLootIcon(reward.Data!));
        }

        string oldPrice = $"{terms.PriceBeforeDiscount(store.GetPrice(terms.ProductId)).PriceShow()} {store.GetIsoCurrencyCode(terms.ProductId)}";
        return new Column
        {
            Width = TextWidth,
            Spacing = 22,
            Children =
            [
                new Label { Key = $"Equipment_Name/{gun.Id}", Style = TextStyle.Huge with { Size = 64 } },
                new Label { Key = $"Equipment_Description/{gun.Id}", Style = TextStyle.Body with { Size = 28 }, Wraps = true, Width = TextWidth },
                new Plate(Kit.Well) { Size = new Vector2(TextWidth, 240), Children = [rewards] },
                new Row { Spacing = 12, Children = [new Label { Key = "Common/Title_TimeEndIn", Style = TextStyle.Body }, new UICountdown { End = () => shown.TimeEnd }] },
                new Row
                {
                    Spacing = 36,
                    Children =
                    [
                        new Column
                        {
                            IsActive = terms.SaleOff > 0,
                            Children =
                            [
                                new Label { Text = () => $"-{terms.SaleOff}%", Style = TextStyle.Title with { Size = 54, Color = Kit.Good, Turn = 5 } },
                                new Label
                                {
                                    Name = "OldPrice",
                                    Text = () => oldPrice,
                                    Style = TextStyle.Button with { Size = 32, Color = Kit.Disabled },
                                    Children = [new Fill(Color.Hex("FF5D5D")) { Anchor = Anchor.MiddleBand, Height = 5, Margin = new Edges(-6, 0) }],
                                },
                            ],
                        },
                        new UIBuyButton { Product = () => terms.ProductId, Context = () => gun.Id, Size = new Vector2(340, 120), Bought = _ => Close() },
                    ],
                },
            ],
        };
    }
}
