using System.Numerics;
using Game.Core;
using Game.UI;

namespace Play;

/// <summary>
/// Looks at a screen as a player would, in several languages and windows, and scrolls each of its lists to the end and back.
/// Whatever lies in the picture must be visible, can be pressed, and keeps its text inside its box.
/// </summary>
public sealed class ScreenCheck(Host host) : Owner
{
    /// <summary>In design pixels. Smaller letters cannot be read on a phone.</summary>
    private const float SmallestLetters = 18;

    /// <summary>For rows that a press has moved, and for what flies about.</summary>
    private const float SettleSeconds = 0.6f;

    /// <summary>The part of a view that one step of scrolling moves.</summary>
    private const float ScrollStep = 0.8f;

    /// <summary>How far things may move by themselves between two looks.</summary>
    private const float Sway = 40;

    private readonly Batch batch = new();
    private readonly SortedDictionary<string, SortedSet<string>> problems = [];
    private string look = "";

    public override TimeKind Time => TimeKind.Real;

    /// <summary>The languages and window sizes to look at. With none, the player's own.</summary>
    public IReadOnlyList<(string Language, Vector2 Window)> Looks { get; init; } = [];

    /// <summary>All problems found so far, one a line.</summary>
    public string Problems => string.Join('\n', problems.Select(static problem => $"{problem.Key} ({string.Join(", ", problem.Value)})"));

    public async Task Look(Panel screen)
    {
        await Wait(SettleSeconds);
        (string language, Vector2 window) = (Language.Language, host.Window.Size);
        foreach ((string Language, Vector2 Window) one in Looks.DefaultIfEmpty((language, window)))
        {
            look = $"{one.Language} {one.Window.X:0}x{one.Window.Y:0}";
            await Change(one.Language, one.Window);
            LookAt(screen);
            foreach (ScrollView list in screen.FindAllBelow<ScrollView>().Where(static list => list.IsSeen && list.Range != Vector2.Zero))
                await Scroll(screen, list);
        }

        await Change(language, window);
    }

    private Localization Language => host.Get<Localization>();

    private async Task Change(string language, Vector2 window)
    {
        if (Language.Language == language && host.Window.Size == window)
            return;

        Language.Choose(language);
        host.Window.Resize(window);
        await NextFrame();
        await NextFrame();
    }

    private async Task Scroll(Panel screen, ScrollView list)
    {
        Vector2 before = list.Offset;
        Vector2 step = list.ViewSize * ScrollStep;
        int steps = (int)MathF.Ceiling(Math.Max(list.Range.X / step.X, list.Range.Y / step.Y));
        List<(string Name, Vector2 Place)>[] seen = new List<(string, Vector2)>[steps + 1];
        for (int stop = 0; stop <= steps; stop++)
        {
            await ScrollTo(stop);
            LookAt(screen);
            seen[stop] = ThingsIn(list, border: Sway);
        }

        for (int stop = steps; stop >= 0; stop--)
        {
            await ScrollTo(stop);
            List<(string Name, Vector2 Place)> now = ThingsIn(list, border: 0);
            int lost = seen[stop].Count(thing => !now.Exists(other => other.Name == thing.Name && Vector2.Distance(other.Place, thing.Place) < Sway));
            if (lost > 0 && IsInFront(screen))
                Report(screen, $"{list.Name} has lost {lost} of {seen[stop].Count} things when it is scrolled back");
        }

        list.Offset = before;
        await NextFrame();

        async Task ScrollTo(int stop)
        {
            list.Offset = list.Range * stop / steps;
            await NextFrame();
        }
    }

    private void LookAt(Panel screen)
    {
        if (!IsInFront(screen))
            return;

        host.Renderer.Draw(batch);
        foreach (Widget widget in screen.FindAllBelow<Widget>().Where(static widget => widget.IsSeen))
        {
            if (widget is Button button)
                CheckButton(screen, button);
            else if (widget is Label { ShownText: not "" } label)
                CheckText(screen, label);
        }
    }

    private void CheckButton(Panel screen, Button button)
    {
        Vector2 middle = AreaOf(button).Centre;
        if (button is UIBaseButton { IsUsable: false, WhyNot: null, Refused: null } and not UIInventorySlot && IsInPicture(button, middle))
            Report(screen, $"{button.Name} is grey and does not say why");
        if (!button.IsUsable || !button.IsFocusable || !IsInPicture(button, middle) || IsForShow(button))
            return;

        Widget? touched = Screens.Current.FindTouched(middle);
        if (touched != button && touched?.FindAbove<Button>() != button)
            Report(screen, $"{button.Name} is covered by {(touched == null ? "nothing" : touched.Name)}");
    }

    private void CheckText(Panel screen, Label label)
    {
        Bounds text = OnScreen(label, label.TextArea);
        if (!IsInPicture(label, text.Centre))
            return;

        if (label.LetterSize < SmallestLetters)
            Report(screen, $"\"{label.ShownText}\" is too small to read: {label.LetterSize:0}");
        if (!Holds(AreaOf(label), text))
            Report(screen, $"\"{label.ShownText}\" does not fit its place");
        if (label.FindAbove<ScrollView>() == null && !Holds(Bounds.Around(Vector2.Zero, Screens.Current.Size), text))
            Report(screen, $"\"{label.ShownText}\" leaves the window");
        if (BoxOf(label) is { } box && !Holds(AreaOf(box), text))
            Report(screen, $"\"{label.ShownText}\" leaves {box.Name}");
    }

    /// <summary>A pop-up may open or the screen close while it is looked at.</summary>
    private static bool IsInFront(Panel screen) => screen.IsOpen && PanelManager.Instance?.Top == screen && !WaitingPanel.IsShown;

    /// <summary>A picture of a button, for example of an item inside a larger button.</summary>
    private static bool IsForShow(Widget? widget)
    {
        while (widget is { TouchMode: TouchMode.Open })
            widget = widget.Outer;
        return widget != null;
    }

    /// <summary>The background of a text. The titles below pictures may be wider than these.</summary>
    private static Widget? BoxOf(Label label)
    {
        Widget? box = label.Outer;
        while (box is { IsClipping: false } and not Plate and (not Button or UIPictureButton))
            box = box.Outer;
        return box is { IsClipping: false } ? box : null;
    }

    private static List<(string Name, Vector2 Place)> ThingsIn(ScrollView list, float border) =>
    [
        .. list.FindAllBelow<Widget>()
            .Where(static widget => widget is Button or Image or Label { ShownText: not "" } && widget.IsSeen)
            .Select(static widget => (widget, widget.Name, AreaOf(widget).Centre))
            .Where(thing => IsInPicture(thing.widget, thing.Centre, border))
            .Select(static thing => (thing.Name, thing.Centre)),
    ];

    private static bool IsInPicture(Widget widget, Vector2 point, float border = 0)
    {
        for (Widget? outer = widget.Outer; outer != null; outer = outer.Outer)
        {
            if (outer.IsClipping && !AreaOf(outer).GrownBy(-border).Contains(point))
                return false;
        }

        return true;
    }

    /// <summary>In screen coordinates.</summary>
    public static Bounds AreaOf(Widget widget) => OnScreen(widget, widget.Area);

    private static Bounds OnScreen(Widget widget, Bounds area)
    {
        Vector2 one = widget.ToScreen(area.Min);
        Vector2 other = widget.ToScreen(area.Max);
        return new Bounds(Vector2.Min(one, other), Vector2.Max(one, other));
    }

    private static bool Holds(Bounds box, Bounds text) => box.GrownBy(2) is var large && text.Left >= large.Left && text.Right <= large.Right;

    private void Report(Panel screen, string problem)
    {
        string line = $"{screen.Name}: {problem}";
        if (!problems.TryGetValue(line, out SortedSet<string>? looks))
            problems.Add(line, looks = []);
        looks.Add(look);
    }
}
