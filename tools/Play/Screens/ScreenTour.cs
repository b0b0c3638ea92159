using Game.Battle;
using Game.Home;
using Game.UI;

namespace Play;

/// <summary>
/// Opens every screen that buttons lead to from the home screen, and finds a way back from each. Screens and buttons are
/// discovered in the running game, so a new one is included without being listed anywhere.
/// </summary>
public sealed class ScreenTour(Hands hands) : Owner
{
    /// <summary>For a press to take effect and for transitions to end.</summary>
    private const float SettleSeconds = 0.6f;

    /// <summary>The home screen may still have a pop-up to show.</summary>
    private const int QuietLooks = 5;

    /// <summary>More presses than any panel needs to be left.</summary>
    private const int MostAttempts = 12;

    private const int MostReturns = 12;

    private readonly Dictionary<string, Passage> passages = [];
    private readonly HashSet<Type> visited = [];

    /// <summary>Panels that were left with buttons to press.</summary>
    private readonly HashSet<Type> unfinished = [];

    /// <summary>How often the panel in front was found without anything new.</summary>
    private int attempts;

    public override TimeKind Time => TimeKind.Real;

    /// <summary>The kinds of panels that were in front.</summary>
    public IReadOnlyCollection<Type> Visited => visited;

    /// <summary>The newest press of something new, to tell what a failure began with.</summary>
    public string LastPress { get; private set; } = "";

    /// <summary>Call it on the home screen, where it also ends.</summary>
    /// <returns>The panel that could not be left, or null.</returns>
    public async Task<string?> Explore()
    {
        Panel? last = null;
        Passage? taken = null;
        while (true)
        {
            await Wait(SettleSeconds);
            if (LevelStarter.Instance.IsBusy || PanelManager.Instance?.Top is not { IsOpen: true } top)
                continue;

            visited.Add(top.GetType());
            taken?.Target = top.GetType();
            if (Screens.Current.Typing != null)
                hands.Type("Ada");
            if (top != last)
                (last, attempts) = (top, 0);

            taken = PressNext(top);
            if (taken != null)
                continue;
            if (attempts++ == (top is UIMainMenuPanel ? QuietLooks : MostAttempts))
                return top is UIMainMenuPanel ? null : $"{top.Name} has no way on.";
            if (top is not UIMainMenuPanel)
                Leave(top);
        }
    }

    /// <summary>Presses a new button, or one that leads to a panel with new buttons.</summary>
    private Passage? PressNext(Panel top)
    {
        Button[] buttons = [.. Hands.FreeButtons().Where(static button => !LeadsBack(button))];
        Button? next = Array.Find(buttons, button => !passages.ContainsKey(KeyOf(top, button))) ?? Array.Find(buttons, button => IsUnfinished(passages[KeyOf(top, button)], top));
        if (next == null)
        {
            unfinished.Remove(top.GetType());
            return null;
        }

        unfinished.Add(top.GetType());
        attempts = 0;
        LastPress = KeyOf(top, next);
        if (!passages.TryGetValue(LastPress, out Passage? passage))
            passages.Add(LastPress, passage = new Passage());
        passage.Presses++;
        hands.Tap(next);
        return passage;
    }

    private bool IsUnfinished(Passage passage, Panel top) =>
        passage is { Target: { } target, Presses: < MostReturns } && target != top.GetType() && unfinished.Contains(target);

    /// <summary>Quits a battle from its pause. Other panels get Esc, then all their buttons in turn.</summary>
    private void Leave(Panel top)
    {
        if (top is UIPausePanel)
            hands.Tap("ButtonHome");
        else if (top is UINoticePanel && !HeadlessGame.IsAtHome)
            hands.Tap("ButtonConfirm");
        else if (attempts == 1)
            hands.Tap(Key.Escape);
        else if (Hands.FreeButtons().ElementAtOrDefault(attempts - 2) is { } any)
            hands.Tap(any);
    }

    /// <summary>Red buttons quit, log out or give something up.</summary>
    private static bool LeadsBack(Button button) => button is UICloseButton or UIBaseButton { Look: ButtonLook.Danger } || button.Name == "ButtonBack";

    private static string KeyOf(Panel top, Button button)
    {
        // One tooltip stands for all.
        if (button is UIInventorySlot)
            return $"{top.Name}/{nameof(UIInventorySlot)}";

        string path = "";
        for (SceneObject part = button; part != top && part.Parent is { } parent; part = parent)
            path = $"/{part.Name}{parent.Children.TakeWhile(sibling => sibling != part).Count()}{path}";
        return top.Name + path;
    }

    /// <summary>What is known of a button.</summary>
    private sealed class Passage
    {
        public int Presses { get; set; }

        /// <summary>The panel that was in front after the last press.</summary>
        public Type? Target { get; set; }
    }
}
