using Game.Battle;
using Game.Online;
using Game.UI;

namespace Play;

/// <summary>
/// Lets a <see cref="Monkey"/> play while the date jumps and each outside service is off, slow or failing in turn. An error
/// ends it with an exception. After each service, the player must still find the way home.
/// </summary>
public sealed class UnsteadyWorld(HeadlessGame game)
{
    private const int PressesPerService = 250;
    private const double SecondsToSettle = 0.6;

    /// <summary>Longer than any service lets the player wait.</summary>
    private const double LongestWayHome = 240;

    private static readonly EServiceBehaviour[] Troubles = [EServiceBehaviour.Off, EServiceBehaviour.Slow, EServiceBehaviour.Failing];
    private static readonly EService[] Services = Enum.GetValues<EService>();

    private readonly Monkey monkey = new(game);
    private readonly RandomSource dice = new(game.Host.Options.Seed ?? 0);

    /// <inheritdoc cref="Monkey.Visited"/>
    public IReadOnlyCollection<Type> Visited => monkey.Visited;

    /// <summary>Returns the screen from which no way led home, or null. Stops early if the player ends the game.</summary>
    public string? Run(int presses)
    {
        game.GoHome();
        SimulatedFailures failures = game.Host.Get<SimulatedFailures>();
        for (int press = 0, round = (int)(game.Host.Options.Seed ?? 0); press < presses; press += PressesPerService, round++)
        {
            EService service = Services[round % Services.Length];
            failures[service] = Troubles[round / Services.Length % Troubles.Length];
            for (int i = 0; i < PressesPerService && !game.Host.IsQuitting; i++)
                monkey.Press();
            if (game.Host.IsQuitting)
                break;

            UtcClock.Set(UtcClock.Now.AddHours(dice.Range(1, 60)));
            if (!FindHome())
                return $"press {press}, {service} {failures[service]}: no way on from {PanelManager.Instance?.Top?.Name} in {Scenes.ActiveName}";
            failures[service] = EServiceBehaviour.On;
        }

        return null;
    }

    private bool FindHome()
    {
        game.Hands.LetGo();
        WayOut exit = new(game.Hands);
        for (double end = RealTime.Now + LongestWayHome; RealTime.Now < end; game.Host.Run(SecondsToSettle))
        {
            if (HeadlessGame.IsAtHome && PanelManager.Instance?.Top is IHomeScreen && Hands.FreeButtons().Any())
                return true;
            if (!LevelStarter.Instance.IsBusy && PanelManager.Instance?.Top is { IsOpen: true } top and not IHomeScreen && !exit.Try(top))
                exit.Forget(top);
        }

        return false;
    }
}
