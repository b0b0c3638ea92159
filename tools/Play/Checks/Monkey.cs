using System.Numerics;
using Game.Battle;
using Game.UI;

namespace Play;

/// <summary>Presses keys, buttons and places at random. The game's seed decides which.</summary>
public sealed class Monkey(HeadlessGame game)
{
    private static readonly Key[] Keys = Enum.GetValues<Key>()[1..];

    private readonly RandomSource dice = new(game.Host.Options.Seed ?? 0);
    private readonly HashSet<Type> visited = [];

    /// <summary>The kinds of panels that were in front.</summary>
    public IReadOnlyCollection<Type> Visited => visited;

    /// <summary>One press, and a moment to see what it does.</summary>
    public void Press()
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

        game.Host.Run(LevelStarter.Instance.IsBusy ? 1 : dice.Range(1, 5) * 0.06);
        if (PanelManager.Instance?.Top is { } top)
            visited.Add(top.GetType());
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
