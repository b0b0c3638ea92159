using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Home;
using Game.Meta;
using Game.UI;
using Play;

namespace Game.Tests.Tutorial;

public sealed class HomeLessonTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_lessons_end_after_a_kill_and_each_present_is_given_once(bool leavesFirstRun)
    {
        LessonKills kills = new(leavesFirstRun);

        Assert.Equal("0 silver and 1 golden keys, 1 x gold, 1 x parts, 2 items, enhanced Kunai", kills.Uninterrupted);
        Assert.All([1, 2, 3, 4], fifth => Assert.Equal(kills.Uninterrupted, kills.KillAt(kills.Moments * fifth / 5)));
    }

    [Fact]
    public void The_steps_come_in_their_order_and_no_sale_begins_meanwhile()
    {
        using HeadlessGame game = AfterTutorialBattle();
        List<string> seen = [];
        Messenger.AddListener(EventKey.Action_TrackTutorial, seen.Add, permanent: true);
        game.Host.Get<HomeFeatures>().StartFlashSale = sale => seen.Add($"sale of {sale}");

        Assert.True(new Pupil(game).Learn());
        game.Host.Run(1);

        Assert.Equal(
            "claim_reward_firstbattleplay open_shop open_chest claim_reward_after_done_tut_openchest open_loadout equip_equipment enhance_equipment",
            string.Join(' ', seen.Distinct()));
    }

    [Theory]
    [InlineData(ETutorial.Learn_Equip)]
    [InlineData(ETutorial.Learn_Upgrade)]
    public void A_lesson_holds_nothing_while_the_loadout_is_locked(ETutorial lesson)
    {
        using HeadlessGame game = AfterTutorialBattle();
        TutorialsSave lessons = DataManager.Save.Tutorial;
        (lessons.CurrentTutorial, lessons.CurrentStep) = (lesson, 0);
        lessons.Save();

        game.GoHome();
        game.Host.Run(3);

        Assert.IsType<UIMainMenuPanel>(PanelManager.Instance!.Top);
        Assert.False(game.Host.Get<TutorialController>().m_BlockIsInTutorial);
        game.StartRun();
        Assert.IsAssignableFrom<BaseGameplayController>(GameController.Instance);
    }

    [Fact]
    public void The_lesson_about_items_never_replaces_a_better_one()
    {
        using HeadlessGame game = AfterTutorialBattle();
        DataManager.Save.ButtonFeature.Unlock(EFeature.Loadout);
        InventorySave inventory = DataManager.Save.Inventory;
        inventory.AddEquipment("Gatling", ERarity.Epic, 0);
        LoadoutService loadout = game.Host.Get<LoadoutService>();
        loadout.QuickEquip();
        inventory.AddEquipment("Gatling", ERarity.Common, 0);
        TutorialsSave lessons = DataManager.Save.Tutorial;
        (lessons.CurrentTutorial, lessons.CurrentStep) = (ETutorial.Learn_Equip, 1);
        lessons.Save();

        game.GoHome();
        game.Host.Run(3);
        Assert.False(game.Host.Get<TutorialController>().m_BlockIsInTutorial);

        inventory.AddEquipment("HunterBoot", ERarity.Common, 0);
        Assert.True(new Pupil(game).Learn());
        Assert.Equal([ERarity.Epic, ERarity.Common], new[] { "Gatling", "HunterBoot" }.Select(id => loadout.Worn.Equipments.Single(item => item.Id == id).EquipmentRarity));
    }

    private static HeadlessGame AfterTutorialBattle()
    {
        HeadlessGame game = HeadlessGame.WithTutorial(new HostOptions());
        DataManager.Save.General.IsGameTutFinished = true;
        DataManager.Save.SaveData();
        return game;
    }
}
