using System.Numerics;
using Game.Battle;
using Game.Data;
using Game.Home;
using Game.Online;
using Game.UI;

namespace Play;

/// <summary>Presses keys, buttons and places at random in a game whose settings switch the console on, and looks for developer tools.</summary>
public sealed class CheatMonkey
{
    private static readonly Key[] Keys = Enum.GetValues<Key>()[1..];

    private readonly HeadlessGame game;
    private readonly RandomSource dice;

    public CheatMonkey(HeadlessGame game)
    {
        this.game = game;
        dice = new RandomSource(game.Host.Options.Seed ?? 0);
        game.GoHome();
        game.Host.Get<ConfigDataHandler>().ApplyData("""{ "debugger": true, "testerIds": [] }""");

        // A rich player of a high level reaches more screens.
        Rewards.Grant([LootParams.Of(EResource.Exp, 10_000), LootParams.Of(EResource.Gold, 50_000), LootParams.Of(EResource.Gem, 2000)]);
    }

    /// <summary>The kinds of panels that were in front.</summary>
    public HashSet<Type> Visited { get; } = [];

    /// <summary>Everything of the developer tools that exists in the game right now.</summary>
    public static IEnumerable<string> FindTools(Host host) =>
        new[] { Scenes.Current, Scenes.Lasting }
            .SelectMany(static root => root.FindAllBelow<object>(withInactive: true))
            .Concat(host.Services)
            .Where(static one => one is Cheats or UICheat or UIButtonCheat or UICheatRewardDev or DebugOptions or Game.Modes.DummyGameController)
            .Select(static one => one.GetType().Name);

    /// <summary>Returns the first developer tool that a press has led to, or null.</summary>
    public string? Run(int presses)
    {
        for (int i = 0; i < presses; i++)
        {
            Press();
            game.Host.Run(LevelStarter.Instance.IsBusy ? 1 : dice.Range(1, 5) * 0.06);
            if (PanelManager.Instance?.Top is { } top)
                Visited.Add(top.GetType());
            if (FindTools(game.Host).FirstOrDefault() is { } tool)
                return $"press {i}: {tool}";
        }

        return null;
    }

    private void Press()
    {
        Key key = dice.Pick(Keys);
        Vector2 place = game.Host.Window.Size * new Vector2(dice.Range(0f, 1f), dice.Range(0f, 1f));
        switch (dice.Range(0, 10))
        {
            case < 3:
                game.Hands.Tap(key);
                break;
            case 3:
                // Keys that stay down make chords with later ones.
                game.Hands.Hold(key, !game.Hands.IsHeld(key));
                break;
            case 4:
                // Over several presses these become long presses and drags.
                game.Host.Input.Report(new InputEvent(dice.Pick([InputKind.PointerDown, InputKind.PointerMove, InputKind.PointerUp]), 0, place));
                break;
            default:
                TapButton(times: dice.Chance(0.1f) ? 7 : 1);
                break;
        }
    }

    private void TapButton(int times)
    {
        if (Hands.FreeButtons().ToList() is not { Count: > 0 } buttons)
            return;

        Button button = dice.Pick(buttons);
        for (int i = 0; i < times && button.IsAlive; i++)
        {
            game.Hands.Tap(button);
            game.Host.Frame();
        }
    }
}
