using Game.Data;
using Game.Home;
using Game.Online;
using Game.UI;

namespace Play;

/// <summary>Lets a <see cref="Monkey"/> play in a game whose settings switch the console on, and looks for developer tools.</summary>
public sealed class CheatMonkey
{
    private readonly HeadlessGame game;
    private readonly Monkey monkey;

    public CheatMonkey(HeadlessGame game)
    {
        this.game = game;
        monkey = new Monkey(game);
        game.GoHome();
        game.Host.Get<ConfigDataHandler>().ApplyData("""{ "debugger": true, "testerIds": [] }""");

        // A rich player of a high level reaches more screens.
        Rewards.Grant([LootParams.Of(EResource.Exp, 10_000), LootParams.Of(EResource.Gold, 50_000), LootParams.Of(EResource.Gem, 2000)]);
    }

    public IReadOnlyCollection<Type> Visited => monkey.Visited;

    /// <summary>Everything of the developer tools that exists in the game right now.</summary>
    public static IEnumerable<string> FindTools(Host host) =>
        new[] { Scenes.Current, Scenes.Lasting }
            .SelectMany(static root => root.FindAllBelow<object>(withInactive: true))
            .Concat(host.Services)
            .Where(static one => one is Cheats or UICheat or UIButtonCheat or UICheatRewardDev or DebugOptions or Game.Modes.DummyGameController)
            .Select(static one => one.GetType().Name);

    /// <summary>Returns the first developer tool that a press has led to, or null. Stops early if the player ends the game.</summary>
    public string? Run(int presses)
    {
        for (int i = 0; i < presses && !game.Host.IsQuitting; i++)
        {
            monkey.Press();
            if (FindTools(game.Host).FirstOrDefault() is { } tool)
                return $"press {i}: {tool}";
        }

        return null;
    }
}
