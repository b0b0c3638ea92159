using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Modes;

/// <summary>Shows a building's accumulated output and collects it, optionally doubled for watching an ad.</summary>
public sealed class UITowerHallIdleResourceResultPanel : Panel
{
    private readonly TowerHallModeService service;
    private readonly ResourcesSave wallet;
    private readonly UILootCollectionView lootView = new() { Anchor = Anchor.Top, At = new Vector2(0, -24), Size = new Vector2(460, 140) };
    private readonly Row buttons = new() { Spacing = Kit.Gap };
    private readonly FilledText overflow = new("TowerHall/Title_SteelOverflow");
    private readonly FilledText doubledOverflow = new("TowerHall/Title_SteelOverflowDoubled");
    private EBuilding type;
    private string idleTimeTxt = "";
    private bool isFull;
    private double steel;

    public UITowerHallIdleResourceResultPanel(TowerHallModeService service, ResourcesSave wallet)
    {
        (this.service, this.wallet) = (service, wallet);
        Content = new UIWindow
        {
            Title = "TowerHall/Title_IdleRewards",
            HasClose = true,
            Body = new Column
            {
                Spacing = 14,
                Children =
                [
                    new Row
                    {
                        Spacing = 14,
                        Children =
                        [
                            new Image("hall-parts/clock") { Size = new Vector2(56) },
                            new Label { Name = "IdleTime", Text = () => idleTimeTxt, Style = TextStyle.Button },
                            new Label { Name = "MaxTime", Key = "TowerHall/Title_Full", Style = TextStyle.Button with { Color = Kit.Bad }, IsShown = () => isFull },
                        ],
                    },
                    new Widget
                    {
                        Size = new Vector2(700, 390),
                        Children = [new Image("hall-parts/cart.load") { Anchor = Anchor.Fill }, lootView, new Image("hall-parts/cart") { Anchor = Anchor.Fill }],
                    },
                    new Label { Name = "Overflow", Text = Overflow, Style = TextStyle.Body with { Color = Kit.Bad }, Width = 760, Wraps = true, IsShown = () => Lost(2 * steel) > 0 },
                    buttons,
                ],
            },
        };
    }

    public void Show(BuildingBase building)
    {
        type = building.Type;
        TimeSpan idle = building.Save.IdleTime;
        TimeSpan most = TimeSpan.FromSeconds(building.CurrentLevel.Find<MaxIdleTimeProperty>()?.MaxTime ?? 0);
        isFull = idle > most;
        idleTimeTxt = LocalizeText.GetLocalize("TowerHall/Title_IdleTime", (isFull ? most : idle).ConvertTimeToString(isLowerCase: true));

        List<LootParams> loots = service.PreviewIdle(type);
        steel = RaidOutcome.SteelIn(loots);
        buttons.Add(new UIAdButton
        {
            Name = "ButtonClaimDouble",
            Key = "TowerHall/Title_CollectDouble",
            MinWidth = 370,
            Place = "get_x2_Idle_resource",
            Placement = type == EBuilding.SteelQuarry ? "mining_doublereward" : "towerhall_idle_doublereward",
            Rewarded = () => Claim(isDoubled: true),
        });
        buttons.Add(new UIBaseButton
        {
            Name = "ButtonClaim",
            Key = "TowerHall/Title_Collect",
            Look = ButtonLook.Primary,
            MinWidth = 370,
            IsDefault = true,
            Clicked = () => Claim(isDoubled: false),
        });
        Show();
        lootView.Show(loots);
    }

    private int Lost(double amount) => (int)Math.Max(amount - wallet.RoomFor(EResource.Steel), 0);

    private Phrase Overflow() => Lost(steel) > 0 ? overflow.With(Lost(steel)) : doubledOverflow.With(Lost(2 * steel));

    private void Claim(bool isDoubled)
    {
        List<LootParams>? credited = service.ClaimIdle(type, isDoubled);
        Close();
        if (credited is { Count: > 0 })
            PanelManager.ShowRewards(credited, isLoot: false);
    }
}
