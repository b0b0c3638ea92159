using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>The banner of one subscription: its rewards, a line for each perk, and its price or the time that is left.</summary>
internal sealed class UISubscriptionItem : Widget
{
    private const float PerkWidth = 424;

    private UISubscriptionItem(SubscriptionService subscriptions, SubscriptionEntity row)
    {
        Name = $"Subscription{row.Type}";
        Size = new Vector2(780, 730);
        Children =
        [
            new Image($"banners/{row.Type}") { Anchor = Anchor.Fill },
            Heading(row.Type),
            new Row { Anchor = Anchor.Top, At = new Vector2(0, -208), Height = 304, Spacing = 34, Children = [Gifts(row), Perks(row)] },
            Total(row),
            new Widget
            {
                Anchor = Anchor.Bottom,
                At = new Vector2(0, 56),
                IsShown = () => !subscriptions.IsActive(row.Type),
                Children =
                [
                    new UIBuyButton { Product = () => row.ProductId, Size = new Vector2(300, 88), Bought = ShowLoot },
                    new Label { Key = "Common/Title_Subscription_Status_0", Style = TextStyle.Small, MaxWidth = 150, At = new Vector2(236, 12) },
                ],
            },
            new Column
            {
                Anchor = Anchor.Bottom,
                At = new Vector2(0, 60),
                Spacing = 8,
                IsShown = () => subscriptions.IsActive(row.Type),
                Children = [new UIDoneMark("Subscription/Active"), new UICountdown { End = () => subscriptions.EndOf(row.Type) }],
            },
        ];
    }

    public static Row SideBySide(SubscriptionService subscriptions, SubscriptionTable table) => new()
    {
        Spacing = 30,
        Children = [.. table.Rows.OrderBy(static row => row.Id).Select(row => new UISubscriptionItem(subscriptions, row))],
    };

    private static void ShowLoot(PurchaseResult result) => PanelManager.ShowRewards(result.TakeLoot(), isLoot: false);

    private static Row Heading(ESubscription kind) => new()
    {
        Anchor = Anchor.Top,
        At = new Vector2(0, -52),
        Spacing = 18,
        Children =
        [
            new Image($"banners/crest.{kind}") { Size = new Vector2(128), Components = [new UIHover { Distance = 4 }] },
            new Column
            {
                Align = Align.Start,
                Children =
                [
                    new Label { Key = $"Common/Title_Subscription_{kind}", Style = TextStyle.Huge with { Size = 60 }, MaxWidth = 480 },
                    new Label { Key = $"Common/Description_Subscription_{kind}", Style = TextStyle.Label, MaxWidth = 480 },
                ],
            },
        ],
    };

    private static Column Gifts(SubscriptionEntity row) => new()
    {
        Width = 150,
        Spacing = 2,
        Children =
        [
            new Label { Key = "Subscription/AtOnce", Style = TextStyle.Small, MaxWidth = 150 },
            UIOfferRewards.Slot(row.Reward.Data!, 112, ERarity.Rare),
            new Label { Key = "Subscription/Daily", Style = TextStyle.Small, MaxWidth = 150, Margin = new Edges(0, 8, 0, 0) },
            UIOfferRewards.Slot(row.RewardDaily[0].Data!, 112, ERarity.Rare),
        ],
    };

    private static Column Perks(SubscriptionEntity row)
    {
        ILootData parts = row.RewardDaily[1].Data!;
        Column perks = new()
        {
            Spacing = 4,
            Children =
            [
                Perk("resources/Gold", string.Create(Formats.Shown, $"{Translate("DungeonCoin")} +{row.ExtraGoldDungeon:0%}")),
                Perk("resources/Exp", string.Create(Formats.Shown, $"{Translate("DungeonExp")} +{row.ExtraExpDungeon:0%}")),
                Perk("resources/Energy", $"{Translate("DungeonEnergyAdd")} +{row.Energy}"),
                Perk("resources-2/EquipmentRdFragment", LocalizeText.GetLocalize("Common/Title_Subscription_FragmentAdd", parts.ValueLoot)),
            ],
        };
        if (row.RemoveAdReward)
            perks.Add(Perk("offer-icons/no-ads", LocalizeText.GetLocalize("Subscription/NoAds")));
        return perks;

        static string Translate(string perk) => LocalizeText.GetLocalize($"Common/Title_Subscription_{perk}");
    }

    private static Row Perk(string icon, string text) => new()
    {
        Width = PerkWidth,
        Spacing = 14,
        Children = [new Image(icon) { Size = new Vector2(52) }, new Label { Text = () => text, Style = TextStyle.Body with { Size = 28 } }],
    };

    private static Row Total(SubscriptionEntity row)
    {
        string text = LocalizeText.GetLocalize("Subscription/Total", row.Duration.TotalDays, row.TotalGemClaimInMonth.TruncateValue());
        Image icon = new() { Size = new Vector2(44) };
        icon.Show(LootLook.Of(row.Reward.Data).Picture);
        Label label = new() { Text = () => text, Style = TextStyle.Label with { Size = 30 } };
        return new Row { Anchor = Anchor.Bottom, At = new Vector2(0, 170), Spacing = 8, Children = [label, icon] };
    }
}
