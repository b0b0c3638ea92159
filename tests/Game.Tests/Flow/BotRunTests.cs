using Play;

namespace Game.Tests.Flow;

public sealed class BotRunTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Bot_runs_leak_nothing_and_are_reproducible_by_seed(int seed)
    {
        SoakResult first = Soak.Play(seed, runs: 2, lastStage: 2);

        Assert.Empty(first.Problems);
        Assert.Equal(first.Fingerprint, Soak.Play(seed, runs: 2, lastStage: 2).Fingerprint);
    }
}
