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
        using GameDriver game = new();
        int opened = 0;
        Rewards.Grant(new LootParams("EquipmentBox;Rare;Boot;2"));
        DataManager.Features.OpenBoxes = box =>
        {
            opened++;
            return Task.FromResult(DataManager.Save.Get<WaitingBoxesSave>().Remove(box.GetParams()));
        };
        game.BeginAnew();
        Assert.Equal((2, 0), (opened, EquipmentBoxes.Count));
        Assert.Null(GameDriver.Find("ButtonEvolve"));

        DataManager.Save.ButtonFeature.Unlock(EFeature.PlayGift);
        Rewards.Grant(new LootParams("Exp;100"));
        game.Press("ButtonUnlock");
        game.Press("ButtonEvolve");
        game.Press("ButtonBack");
        game.Press("ButtonLoadout");
        game.Press("HeroPoisonHero");

        Assert.True(game.Host.RunUntil(() => PanelManager.Instance!.Top is UIHeroUpgradePanel { HeroCurrent: EHero.PoisonHero }, atMost: 5));
        Assert.Equal(EHero.NormalHero, DataManager.Save.User.Hero);
    }
}
