using Game.Data;
using Game.Meta;
using Game.Tests.Home;
using Game.UI;

namespace Game.Tests.Gear;

public sealed class GearAtHomeTests
{
    [Fact]
    public void Waiting_boxes_open_at_the_start_and_merge_appears_with_the_loadout()
    {
        using Road road = new();
        int opened = 0;
        Rewards.Grant(new LootParams("EquipmentBox;Rare;Boot;2"));
        DataManager.Features.OpenBoxes = box =>
        {
            opened++;
            return Task.FromResult(DataManager.Save.Get<WaitingBoxesSave>().Remove(box.GetParams()));
        };
        road.BeginAnew();
        Assert.Equal((2, 0), (opened, EquipmentBoxes.Count));
        Assert.Null(Road.Find("ButtonEvolve"));

        DataManager.Save.ButtonFeature.Unlock(EFeature.PlayGift);
        Rewards.Grant(new LootParams("Exp;100"));
        road.Press("ButtonUnlock");
        road.Press("ButtonEvolve");
        road.Press("ButtonBack");
        road.Press("ButtonLoadout");
        road.Press("HeroPoisonHero");

        Assert.True(road.Host.RunUntil(() => PanelManager.Instance!.Top is UIHeroUpgradePanel { HeroCurrent: EHero.PoisonHero }, atMost: 5));
        Assert.Equal(EHero.NormalHero, DataManager.Save.User.Hero);
    }
}
