using Play;

namespace Game.Tests.Flow;

public sealed class BotRunTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Bots_play_runs_that_leave_nothing_behind_and_repeat_with_their_seed(int seed)
    {
        SoakResult first = Soak.Play(seed, runs: 2, lastStage: 2);

        Assert.Empty(first.Problems);
        Assert.Equal(first.Fingerprint, Soak.Play(seed, runs: 2, lastStage: 2).Fingerprint);
    }
}
