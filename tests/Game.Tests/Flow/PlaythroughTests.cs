using Play;

namespace Game.Tests.Flow;

public sealed class PlaythroughTests
{
    /// <summary>A free player is also told of what an ad would pay.</summary>
    private static readonly string[] DotsForAds = ["ButtonShop", "ButtonPiggyBank", "ButtonTowerHall"];

    [Fact]
    public void New_player_goes_from_the_tutorial_to_the_second_run()
    {
        using Playthrough game = new(BotProfile.Reckless, seed: 1) { MinutesADay = 6 };
        game.PlayDay();
        game.PlayDay();

        Assert.True(game.Diary.Present.Runs > 1);
        AssertIncome(game.Diary, "lessons", "stages", "check-in", "milestones", "quests", "chests", "play gifts");
    }

    [Fact]
    public void Player_of_the_sixth_world_uses_every_feature_in_two_days()
    {
        using Playthrough game = new(BotProfile.Good, seed: 1) { MinutesADay = 1 };
        game.SkipTo(dungeon: 5);
        game.PlayDay();
        game.PlayDay();

        AssertIncome(game.Diary, [.. Playthrough.Habits.Select(static habit => habit.Name).Except(["technology", "merge", "heroes", "upgrades", "guild founding", "gear", "piggy bank"])]);
    }

    private static void AssertIncome(Diary diary, params string[] sources)
    {
        Assert.Empty(sources.Except(diary.Books.Gained.Keys));
        Assert.Empty(diary.LastingDots.Keys.Except([.. DotsForAds, "ButtonLoadout"]));

        // The loadout's dot may outlast one visit: the bot wears a rarer item at once, even if it is weaker for a day.
        Assert.InRange(diary.LastingDots.GetValueOrDefault("ButtonLoadout"), 0, 1);
    }
}
