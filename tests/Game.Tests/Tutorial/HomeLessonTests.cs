using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Home;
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

    [Fact]
    public void A_lesson_holds_nothing_while_the_loadout_is_locked()
    {
        using HeadlessGame game = AfterTutorialBattle();
        TutorialsSave lessons = DataManager.Save.Tutorial;
        (lessons.CurrentTutorial, lessons.CurrentStep) = (ETutorial.Learn_Upgrade, 0);
        lessons.Save();

        game.GoHome();
        game.Host.Run(3);

        Assert.IsType<UIMainMenuPanel>(PanelManager.Instance!.Top);
        Assert.False(game.Host.Get<TutorialController>().m_BlockIsInTutorial);
        game.StartRun();
        Assert.IsAssignableFrom<BaseGameplayController>(GameController.Instance);
    }

    private static HeadlessGame AfterTutorialBattle()
    {
        HeadlessGame game = HeadlessGame.WithTutorial(new HostOptions());
        DataManager.Save.General.IsGameTutFinished = true;
        DataManager.Save.SaveData();
        return game;
    }
}
