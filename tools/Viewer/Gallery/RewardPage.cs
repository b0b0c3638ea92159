/*
 * Shows rewards in the gallery in three ways: as slots in a grid, as prices, and in the pop-up
 * that the buttons open. Concrete turns the strings in Loot into rewards, once for the slots when
 * the page is built and again at each tap on "Show all". The gold panel is shared between methods:
 * it heads the column, and Win holds it while its pop-up is open and lets it receive the gold
 * afterwards.
 */
using System.Numerics;
using Engine;
using Game.Data;
using Game.UI;

namespace Viewer;

/// <summary>Slots with all kinds of rewards, prices, and the pop-up.</summary>
internal sealed class RewardPage : UIContentTab
{
    /// <summary>
    /// The kind comes first and its details follow after semicolons, the form LootParams takes:
    /// "Resource;Gold;1500" is 1500 gold.
    /// </summary>
    private static readonly string[] Loot =
    [
        "Resource;Gold;1500", "Resource;Gem;20", "Resource;FrozenStone;3", "Resource;HelmetFragment;4", "Resource;NinjaHero;10", "Exp;120", "Hero;NinjaHero",
        "Equipment;Common;MainWeapon;-1", "Equipment;Rare;Drone;-1", "Equipment;Legendary;Boot;-1", "Equipment;Ultimate;Armor;-1", "EquipmentBox;Epic;Helmet;2",
    ];

    private readonly UIResourcePanel gold = new(EResource.Gold);

    public RewardPage()
    {
        // Seven slots fit a row: 7 * 130 + 6 * 16 = 1006, while an eighth would need 1152 of the
        // 1100.
        Grid slots = new() { Cell = new Vector2(130, 134), Spacing = new Vector2(16), Width = 1100 };
        // Data is read without a check, so each entry that Refactor returns has to carry it.
        foreach (LootParams loot in Concrete())
            UIHelper.GetUILootItem(loot.Data!, slots).SetActive(true);

        Add(new Column
        {
            Anchor = Anchor.Fill,
            Spacing = 36,
            Children = [gold, slots, Prices(), Actions(), Tips()],
        });
    }

    private static List<LootParams> Concrete() => LootHelper.Refactor(Loot.Select(static text => new LootParams(text)));

    private static Row Prices()
    {
        UIIconText price = new();
        price.Set(new ResourceData(EResource.Gold, 1500));
        UIIconText fragment = new();
        // He owns 40 of the 50 asked for, so this price is 10 short.
        fragment.Set(new ResourceData(EResource.HelmetFragment, 50), owned: 40);
        UIValueChanged changed = new() { Width = 420 };
        changed.SetValue("Attack", "120", "135");
        return new Row
        {
            Spacing = 60,
            Children =
            [
                price, fragment, changed,
                new UIPriceButton { Price = static () => new ResourceData(EResource.Gold, 100) },
                new UIPriceButton { Price = static () => new ResourceData(EResource.Gem, 1_000_000), Look = ButtonLook.Primary },
            ],
        };
    }

    /// <summary>A tap shows what a picture is about.</summary>
    private static Row Tips() => new()
    {
        Width = 1700,
        Spread = Align.Stretch,
        Children =
        [
            Tip("icons/menu.quest", new UITextTooltip { Data = static () => new TooltipData("Quests", "Something new every day.", "icons/menu.quest") }),
            Tip("cards-3/FastHand", new UIBuffTooltip { Buff = static () => EBuff.FastHand }),
            Tip("icons/gem", new UICurrencyTooltip { Type = EResource.Gem }),
        ],
    };

    private static Image Tip(string picture, Component tooltip) => new(picture) { Size = new Vector2(100), Components = [tooltip] };

    private Row Actions() => new()
    {
        Spacing = 20,
        Children =
        [
            new UIBaseButton { Look = ButtonLook.Violet, Text = () => "Show all", Clicked = () => PanelManager.ShowRewards(Concrete(), isLoot: false) },
            new UIBaseButton { Look = ButtonLook.Violet, Text = () => "Win gold", Clicked = Win },
            new UIBaseButton { Look = ButtonLook.Violet, Text = () => "Say", Clicked = static () => UIHelper.FloatText("+5", Vector2.Zero, sprite: Sprites.Get("icons/gold")) },
        ],
    };

    private void Win()
    {
        // Taken before the pop-up opens and given back only once it is left; Receive runs after
        // that, when the panel is no longer held.
        IDisposable hold = gold.Hold();
        PanelManager.ShowRewards(new LootParams("Resource;Gold;500")).WhenLeft(() =>
        {
            hold.Dispose();
            Run(gold.Receive(Vector2.Zero));
        });
    }
}
