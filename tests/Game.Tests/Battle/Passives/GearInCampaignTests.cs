using Game.Battle;
using Game.Data;
using Game.Tests.Flow;

namespace Game.Tests;

public sealed class GearInCampaignTests
{
    private static ButtonController SkillButton => GameUIPanel.Instance!.InputController.GetButton(1);

    private static int? CounterShows => Scenes.Current.FindBelow<HealDroneUI>()?.Remaining;

    [Fact]
    public void The_shield_stands_at_each_door_and_three_heals_last_through_rooms_and_a_resume()
    {
        using Campaign campaign = Start("Heal", "PirateArmor");

        foreach (int left in (int[])[3, 2, 1])
        {
            AwaitStart(campaign);
            Assert.True(Campaign.Hero.HealthHandler!.GetArmor() > 0);
            Assert.Equal(left, CounterShows);

            Campaign.Hero.HealthHandler.SetHealth(100);
            PressSkill(campaign);
            PressSkill(campaign);
            Assert.True(Campaign.Hero.GetHealthPoint() > 100);
            Assert.Equal(left - 1, CounterShows);

            campaign.WinStage();
            campaign.Game.Restart();
            campaign.Game.Resume();
        }

        AwaitStart(campaign);
        Assert.Equal((0, false), (CounterShows, SkillButton.IsActive));
    }

    [Fact]
    public void The_skill_button_keeps_its_cooldown_through_a_portal_and_follows_a_hero_swap()
    {
        using Campaign campaign = Start("Speed");
        AwaitStart(campaign);
        PressSkill(campaign);
        campaign.WinStage();
        AwaitStart(campaign);
        PressSkill(campaign);
        Assert.Equal((1, false), (Campaign.Run.DroneTotalCast, UISpeedEffect.Instance!.IsBoosted));

        Assert.True(Campaign.Controller.ChangeHero(EHero.NinjaHero, Campaign.Hero.Position));
        campaign.Host.Run(0.5);
        PressSkill(campaign);
        Assert.True(UISpeedEffect.Instance.IsBoosted);
        Assert.Same(Campaign.Hero, Assert.Single(Scenes.Current.FindAllBelow<Drone>(withInactive: true)).Wearer);
    }

    private static Campaign Start(params string[] items) => new(prepare: _ =>
    {
        if (DataManager.Save.Inventory.Saves.Count > 1)
            return;

        foreach (string id in items)
            DataManager.Save.Inventory.Saves.Add(new EquipmentSave { Id = id, Rarity = ERarity.Epic, IsEquipped = true, IdSave = 100 + DataManager.Save.Inventory.Saves.Count });
        DataManager.Save.Inventory.Save();
    });

    private static void AwaitStart(Campaign campaign)
    {
        campaign.AnswerUntil(static () => Campaign.Controller.Drone is { IsActivated: true } && SkillButton.Parent!.IsEnabled && Campaign.Hero.IsVulnerable, "The start of the stage");
        campaign.Host.Run(0.2);
    }

    private static void PressSkill(Campaign campaign)
    {
        campaign.Host.Input.Press(Key.J);
        campaign.Host.Run(0.1);
        campaign.Host.Input.Release(Key.J);
        campaign.Host.Frame();
    }
}
