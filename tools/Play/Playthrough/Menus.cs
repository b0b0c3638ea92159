using Game.Core;
using Game.UI;

namespace Play;

/// <summary>Uses the screens of a headless game as a player does: one button at a time, and whatever pops up is answered.</summary>
public sealed class Menus(HeadlessGame game)
{
    private const double SecondsAfterPress = 0.3;
    private const double SecondsToArrive = 0.7;
    private const double SecondsToStart = 30;

    private readonly Bot reader = new(BotProfile.Careful, 0);

    private static Panel? Top => PanelManager.Instance?.Top;

    /// <summary>Whether a button of the home screen shows its red dot.</summary>
    public static bool HasDot(string homeButton) => IHomeScreen.Current is Panel home && DotsOf(home).Contains(homeButton);

    /// <summary>The buttons of a screen that show a red dot.</summary>
    public static IEnumerable<string> DotsOf(Panel screen) =>
        screen.FindAllBelow<UIBadge>().Where(static badge => badge.FindBelow<NotifiableMono>()?.LastActive == true).Select(static badge => badge.FindAbove<Button>()?.Name ?? badge.Parent!.Name);

    /// <summary>Closes all screens and pop-ups.</summary>
    public void GoHome() => game.Await("the home screen", static () => HeadlessGame.IsAtHome && Top is IHomeScreen && Hands.FindButton("ButtonPlay") != null, Leave);

    /// <summary>Goes home and from there to a screen; null when the button is not there or is locked.</summary>
    public T? Open<T>(string homeButton) where T : Panel
    {
        GoHome();
        return Enter<T>(Top!, homeButton);
    }

    /// <summary>
    /// Presses a button that leads to another screen; null when it cannot be pressed, or when the first screen closes at that
    /// moment because its season ends.
    /// </summary>
    public T? Enter<T>(Panel from, string button) where T : Panel => Enter<T>(from, one => one.Name == button);

    public T? Enter<T>(Panel from, Button button) where T : Panel => Enter<T>(from, one => one == button);

    public T? Enter<T>(Panel from, Predicate<Button> isWanted) where T : Panel
    {
        if (Find(from, isWanted) is not { } door)
            return null;

        game.Hands.Tap(door);
        game.Await(typeof(T).Name, () => Top is T { IsOpen: true } || (from.IsGone && Top is IHomeScreen), () => !from.IsGone || Top is T || Leave());
        game.Host.Run(SecondsToArrive);
        return Top as T;
    }

    /// <summary>Presses a button that leads into a battle.</summary>
    public bool Start(Panel from, string button)
    {
        if (Find(from, one => one.Name == button) is not { } door)
            return false;

        game.Hands.Tap(door);
        return game.Host.RunUntil(static () => HeadlessGame.Battle != null, SecondsToStart);
    }

    public bool Press(Panel on, string button) => Press(on, one => one.Name == button);

    /// <summary>Presses a button of a screen, after scrolling to it if need be, and answers all that it brings up.</summary>
    /// <returns>False if there is no such button.</returns>
    public bool Press(Panel on, Predicate<Button> isWanted)
    {
        if (Find(on, isWanted) is not { } button)
            return false;

        game.Hands.Tap(button);
        game.Host.Run(SecondsAfterPress);
        Return(on);
        return true;
    }

    /// <summary>Presses buttons whose name has this prefix until none is left.</summary>
    /// <returns>The number of presses.</returns>
    public int PressAll(Panel on, string name, int atMost = 50)
    {
        int pressed = 0;
        while (pressed < atMost && Press(on, button => button.Name.StartsWith(name, StringComparison.Ordinal)))
            pressed++;
        return pressed;
    }

    /// <summary>Presses a button as long as a condition holds.</summary>
    public void PressWhile(Panel on, string button, Func<bool> condition)
    {
        while (condition() && Press(on, button))
        {
        }
    }

    /// <summary>Answers what has come over a screen, until it is on top again or gone.</summary>
    public void Return(Panel to) => game.Await(to.Name, () => to.IsGone || (Top == to && to.IsOpen), Leave);

    private Button? Find(Panel screen, Predicate<Button> isWanted)
    {
        Return(screen);
        foreach (Button button in screen.FindAllBelow<Button>())
        {
            if (!isWanted(button) || button is not { IsSeen: true, IsUsable: true })
                continue;

            // It does nothing before its announcement.
            if (button.FindAbove<UIButtonFeature>() is { State: FeatureState.Reachable } feature)
                game.Await($"the announcement of {feature.Feature}", () => feature.State != FeatureState.Reachable && Top == screen, Leave);

            game.Host.RunUntil(() => button.TakesClicks, atMost: 1);
            if (!Hands.IsFree(button) && button.FindAbove<ScrollView>() is { Content: not null } view)
            {
                view.FocusOnItem(button);
                game.Host.Run(0.1);
            }

            if (Hands.IsFree(button))
                return button;
        }

        return null;
    }

    /// <summary>One step back: Esc, or the answer to a pop-up that Esc does not close.</summary>
    private bool Leave()
    {
        if (Top is { OverrideBack: true } popup and not IHomeScreen)
            reader.Answer(popup, game.Hands);
        else if (Top is not (null or IHomeScreen or Game.Online.UIDemoAdPanel) && !WaitingPanel.IsShown)
            game.Hands.Tap(Key.Escape);
        return true;
    }
}
