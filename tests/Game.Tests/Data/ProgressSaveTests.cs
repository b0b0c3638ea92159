using Game.Data;

namespace Game.Tests;

public sealed class ProgressSaveTests
{
    [Fact]
    public void Milestones_that_the_table_gained_join_the_save_and_claims_stay()
    {
        using SavedPlayer player = new(new MemoryStorage());
        DungeonWorldSaves worlds = player.Saves.Get<DungeonWorldSaves>();
        List<DungeonWorldStageSave> stages = worlds.StagesOf(0);
        int count = stages.Count;
        worlds.ClaimReward(0, stages[0].Stage);
        stages.RemoveRange(1, count - 1);
        stages[0].Stage = 7;

        worlds.Fix();

        Assert.Equal(count, worlds.StagesOf(0).Count);
        Assert.Equal(DataManager.Base.Get<DungeonWorldTable>().Get(0)!.Stages.Select(stage => stage.Stage), worlds.StagesOf(0).Select(stage => stage.Stage));
        Assert.Equal((true, false), (worlds.StagesOf(0)[0].IsClaimed, worlds.IsClaimAll(0)));
        Assert.Empty(worlds.StagesOf(99));
    }

    /// <summary>Who played before there were lessons gets none, also across the turn of a year.</summary>
    [Theory]
    [InlineData("2025-12-31", "2026-01-01", false)]
    [InlineData("2025-12-30", "2026-01-01", false)]
    [InlineData("2026-01-01", "2026-01-01", true)]
    public void Only_new_players_get_the_tutorial(string firstStart, string lessonsFrom, bool gets)
    {
        using SavedPlayer player = new(new MemoryStorage());
        player.Saves.General.DateFirstTime = DateTime.Parse(firstStart);
        TutorialsSave lessons = player.Saves.Get<TutorialsSave>();
        lessons.DayCreateTutorial = DateTime.Parse(lessonsFrom);
        player.Saves.SaveData();

        lessons.Fix();

        Assert.Equal((gets, !gets), (lessons.CanShowTutorial, lessons.IsDoneTutorial(ETutorial.Learn_Upgrade)));
    }

    [Theory]
    [InlineData(ETutorial.Learn_OpenChestSilver, 2, 2, true)]
    [InlineData(ETutorial.Learn_OpenChestSilver, 3, 3, true)]
    [InlineData(ETutorial.Learn_Equip, 2, 1, true)]
    [InlineData(ETutorial.Learn_Upgrade, 1, 0, true)]
    [InlineData(ETutorial.Learn_Upgrade, 2, 2, false)]
    public void A_lesson_that_was_left_begins_at_its_last_safe_step(ETutorial lesson, int left, int found, bool goesOn)
    {
        using SavedPlayer player = new(new MemoryStorage());
        TutorialsSave lessons = player.Saves.Get<TutorialsSave>();
        (lessons.CurrentTutorial, lessons.CurrentStep) = (lesson, left);
        lessons.Save();

        lessons.Fix();

        Assert.Equal((found, goesOn), (lessons.CurrentStep, lessons.CanShowTutorial));
    }
}
