using Play;

namespace Game.Tests;

/// <summary>A small sample of <c>./bench worlds-soak</c>.</summary>
public sealed class World4RunTests
{
    [Fact]
    public void A_bot_enters_Sporemire_from_home_twice_and_leaves_nothing_behind()
    {
        SoakResult result = Soak.Play(seed: 1, runs: 2, lastStage: 2, dungeon: 3);

        Assert.Empty(result.Problems);
        Assert.Contains(result.Runs[0].Stages, static stage => stage.Map == "MireGate");
    }
}
