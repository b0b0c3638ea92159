/*
 * Plays short stretches of the game from fixed seeds and expects no leak, the same result on a
 * repeat, and a way home after random input or a sudden kill.
 */
using Play;

namespace Game.Tests.Flow;

/// <summary>Small samples of <c>./bench soak</c>.</summary>
public sealed class BotRunTests
{
    [Theory]
    [InlineData(1, 0)]
    [InlineData(4, 3)]
    public void Battles_of_all_modes_leak_nothing_and_are_reproducible_by_seed(int seed, int dungeon)
    {
        SoakResult first = Soak.Play(seed, rounds: 2, dungeon, lastStage: 2);

        Assert.Empty(first.Problems);
        // A room's number divided by 1000 gives its world plus one, so dungeon 3 needs a room from
        // 4000 to 4999.
        Assert.Contains(first.Runs, run => run.Stages.Any(stage => stage.Room / 1000 == dungeon + 1));
        Assert.Equal(first.Fingerprint, Soak.Play(seed, rounds: 2, dungeon, lastStage: 2, hasViewers: false).Fingerprint);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(7)]
    public void Random_input_always_finds_home_whatever_date_and_services_do(int dungeon)
    {
        using HeadlessGame game = new(new HostOptions { Seed = 1 });
        if (dungeon > 0)
            RichSave.Apply(game.Host, dungeon);

        Assert.Null(new UnsteadyWorld(game).Run(presses: 500));
    }

    [Fact]
    public void A_kill_at_any_moment_of_a_day_keeps_prices_with_their_goods_and_the_way_home()
    {
        CareerKills career = new(dungeon: 0, days: 1, minutesADay: 1);

        // Without a fair number of purchases, the empty list below would prove nothing.
        Assert.InRange(career.Purchases, 10, int.MaxValue);
        Assert.Empty(career.Unpaired);
        // Twelve kills are spread over the career with a small shift: of 1200 moments, part 7
        // takes 700 + 2 = 702. OfType drops the nulls, so only reported failures remain.
        Assert.Empty(Enumerable.Range(0, 12).Select(part => career.KillAt(career.Moments * part / 12 + part % 5)).OfType<string>());
    }
}
