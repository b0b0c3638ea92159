using System.Numerics;
using Game.Core;
using Game.UI;

namespace Play;

/// <summary>
/// Looks at a screen as a player would, in windows of several sizes, and scrolls each of its lists to the end and back.
/// Whatever lies in the picture must be visible, can be pressed, and keeps its text inside its box.
/// </summary>
public sealed class ScreenCheck(Host host) : Owner
{
    /// <summary>In design pixels. Smaller letters cannot be read on a phone.</summary>
    private const float SmallestLetters = 18;

    /// <summary>For rows that a press has moved, and for what flies about.</summary>
    private const float SettleSeconds = 0.6f;

    private const float BreathSeconds = 0.1f;

    /// <summary>The part of a view that one step of scrolling moves.</summary>
    private const float ScrollStep = 0.8f;

    /// <summary>How far things may move by themselves between two looks.</summary>
    private const float Sway = 40;

    /// <summary>The space above and below the letters of a line, as a share of their size.</summary>
    private const float LineGap = 0.2f;

    /// <summary>How many points of a text a picture may hide. A letter is three points wide.</summary>
    private const int MostHidden = 3;

    /// <summary>In design pixels.</summary>
    private const float Tolerance = 2;

    private const float LongestShow = 10;

    /// <summary>The texts of the buttons that give something up.</summary>
    private static readonly string[] Farewells =
    [
        "Common/GiveUp", "Pause/Quit", "Shop/NoThanks", "Guild/Title_Leave", "Guild/Title_Delete", "Guild/Title_Kick", "Guild/Title_Decline",
        LocalizeKey.AccountKey._LogOut, LocalizeKey.AccountKey._Quit,
    ];

    /// <summary>The places at which a button must take a press, as shares of its size.</summary>
    private static readonly Vector2[] Pressed = [new(0.5f), new(0.15f), new(0.85f), new(0.15f, 0.85f), new(0.85f, 0.15f)];

    private readonly FocusCheck focus = new(host);
    private readonly Batch batch = new();
    private readonly PictureProportions proportions = new();
    private readonly Paint paint = new();
    private readonly SortedDictionary<string, SortedSet<string>> problems = [];
    private string look = "";

    public override TimeKind Time => TimeKind.Real;

    /// <summary>The window sizes to look at. With none, the player's own.</summary>
    public IReadOnlyList<Vector2> Windows { get; init; } = [];

    /// <summary>Takes a picture of what is seen, under the given name: of each screen, and of each list at its end and back at its start.</summary>
    public Func<string, Task> TakePicture { get; init; } = static _ => Task.CompletedTask;

    /// <summary>All problems found so far, one a line.</summary>
    public string Problems => string.Join('\n', problems.Select(static problem => $"{problem.Key} ({string.Join(", ", problem.Value)})"));

    public async Task Look(Panel screen)
    {
        await Wait(SettleSeconds);
        await Until(() => !PlaysShow(screen), atMost: LongestShow);
        Vector2 before = host.Window.Size;
        foreach (Vector2 window in Windows.DefaultIfEmpty(before))
        {
            look = $"{window.X:0}x{window.Y:0}";
            await Resize(window);
            LookAt(screen);
            await CheckPictures(screen);
            await Show(screen, screen.Name);
            foreach (ScrollView list in screen.FindAllBelow<ScrollView>().Where(static list => list.IsSeen && list.Range != Vector2.Zero))
                await Scroll(screen, list);
        }

        await Resize(before);
        if (IsInFront(screen))
        {
            foreach (string problem in await focus.Look(screen))
                Report(screen, problem);
        }
    }

    private async Task Resize(Vector2 window)
    {
        if (host.Window.Size == window)
            return;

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

        await Show(screen, $"{screen.Name}-{list.Name}-end");

        for (int stop = steps; stop >= 0; stop--)
        {
            await ScrollTo(stop);
            List<(string Name, Vector2 Place)> now = ThingsIn(list, border: 0);
            int lost = seen[stop].Count(thing => !now.Exists(other => other.Name == thing.Name && Vector2.Distance(other.Place, thing.Place) < Sway));
            if (lost > 0 && IsInFront(screen))
                Report(screen, $"{list.Name} has lost {lost} of {seen[stop].Count} things when it is scrolled back");
        }

        await Show(screen, $"{screen.Name}-{list.Name}-start");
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
        CheckWaysOut(screen);

        // In the order of drawing, as whatever comes later hides the letters below it.
        List<Label> texts = [];
        foreach (Widget widget in screen.FindAllBelow<Widget>().Where(static widget => widget is Label text ? IsReadable(text) : widget.IsSeen && IsOpaque(widget)))
        {
            Label? label = widget as Label;
            foreach (Label text in texts.Where(text => Covers(widget, text)))
                Report(screen, $"{NameOf(widget)} lies over \"{text.ShownText}\"");
            if (label == null)
                continue;

            CheckText(screen, label);
            texts.Add(label);
        }

        foreach (Button button in screen.FindAllBelow<Button>().Where(static button => button.IsSeen))
            CheckButton(screen, button);
        CheckRibbons(screen);
    }

    /// <summary>
    /// Whatever has a close button also closes with Esc, and Enter does something there. A window closes at a click beside it, except
    /// in a battle, where that would resume the fight.
    /// </summary>
    private void CheckWaysOut(Panel screen)
    {
        if (!screen.FindAllBelow<UICloseButton>().Exists(Hands.IsFree))
            return;

        if (screen.OverrideBack)
            Report(screen, "Esc does not close it");
        if (HeadlessGame.IsAtHome && screen.Veil is not { Closes: true } && screen.FindBelow<UIWindow>() != null)
            Report(screen, "a click beside it does not close it");
        if (Screens.Current.Default == null)
            Report(screen, "Enter does nothing");
    }

    private void CheckRibbons(Panel screen)
    {
        foreach (Plate ribbon in screen.FindAllBelow<Plate>().Where(static plate => plate is UIHeader or UIRibbon && plate.IsSeen))
        {
            Bounds area = AreaOf(ribbon).GrownBy(-Tolerance);
            if (screen.FindAllBelow<UICloseButton>().Exists(button => button.IsSeen && AreaOf(button).Overlaps(area)))
                Report(screen, $"{ribbon.Name} lies under the close button");
            foreach (Image light in screen.FindAllBelow<Widget>().SkipWhile(widget => widget != ribbon).OfType<Image>().Where(image => image.IsSeen && IsLight(image) && AreaOf(image).Overlaps(area)))
                Report(screen, $"{NameOf(light)} shines over {ribbon.Name}");
        }
    }

    /// <summary>Looks several times, as a jump or a breath may squeeze a picture for a moment, and to the same degree again on its way back.</summary>
    private async Task CheckPictures(Panel screen)
    {
        HashSet<string> squeezed = proportions.Find();
        for (int look = 1; look <= 3 && squeezed.Count > 0; look++)
        {
            await Wait(BreathSeconds * look);
            squeezed.IntersectWith(proportions.Find());
        }

        if (!IsInFront(screen))
            return;

        foreach (string picture in squeezed)
            Report(screen, picture);
    }

    private void CheckButton(Panel screen, Button button)
    {
        Bounds area = AreaOf(button);
        if (button is UIBaseButton { IsUsable: false, WhyNot: null, Refused: null } and not UIInventorySlot && IsInPicture(button, area.Centre))
            Report(screen, $"{button.Name} is grey and does not say why");
        if (button is UIBaseButton { Look: not ButtonLook.None } && !button.FindAllBelow<Widget>().Exists(static part => part is Image or Label { ShownText: not "" } && part.IsSeen))
            Report(screen, $"{button.Name} is blank");
        if (button is UIBaseButton { Look: not (ButtonLook.Danger or ButtonLook.None) } && IsFarewell(button))
            Report(screen, $"{button.Name} gives something up and is not coral");
        if (button is UIBaseButton { Look: ButtonLook.Danger, IsDefault: true })
            Report(screen, $"Enter presses {button.Name}, which gives something up");
        if (!button.IsUsable || !button.IsFocusable || IsForShow(button))
            return;

        foreach (Vector2 place in Pressed.Select(share => area.Min + area.Size * share).Where(place => IsInPicture(button, place)))
        {
            Widget? touched = Screens.Current.FindTouched(place);
            if (touched != button && touched?.IsBelow(button) != true)
                Report(screen, $"{button.Name} is covered by {(touched == null ? "nothing" : touched.Name)}");
        }
    }

    private static bool IsFarewell(Button button) =>
        button.FindAllBelow<Label>().Exists(static label => Array.Exists(Farewells, key => label.ShownText == LocalizeText.GetLocalize(key)));

    private void CheckText(Panel screen, Label label)
    {
        Bounds text = AreaOf(label, LettersOf(label));
        if (label.LetterSize < SmallestLetters)
            Report(screen, $"\"{label.ShownText}\" is too small to read: {label.LetterSize:0}");
        if (!Holds(label.Area, LettersOf(label)))
            Report(screen, $"\"{label.ShownText}\" does not fit its place");
        if (label.FindAbove<ScrollView>() == null && !Holds(Bounds.Around(Vector2.Zero, Screens.Current.Size), text))
            Report(screen, $"\"{label.ShownText}\" leaves the window");
        if (BoxOf(label) is { } box && !Carries(AreaOf(box), text))
            Report(screen, $"\"{label.ShownText}\" leaves {box.Name}");
    }

    /// <summary>False for one that is just growing out of nothing.</summary>
    private static bool IsReadable(Label label) =>
        label.IsSeen && label.ShownText != "" && AreaOf(label, LettersOf(label)) is var text && text.Size.Y > Tolerance && IsInPicture(label, text.Centre);

    private Task Show(Panel screen, string name) => IsInFront(screen) ? TakePicture(name) : Task.CompletedTask;

    /// <summary>A pop-up may open or the screen close while it is looked at.</summary>
    private static bool IsInFront(Panel screen) => screen.IsOpen && PanelManager.Instance?.Top == screen && (!WaitingPanel.IsShown || WaitingPanel.IsCovered);

    /// <summary>Meanwhile a button over the whole window skips the show, and the others wait.</summary>
    private static bool PlaysShow(Panel screen) =>
        screen.FindAllBelow<Button>().Exists(static button => button.IsSeen && Holds(AreaOf(button), Bounds.Around(Vector2.Zero, Screens.Current.Size)));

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
    public static Bounds AreaOf(Widget widget) => AreaOf(widget, widget.Area);

    /// <summary>In screen coordinates, for an area in those of the widget.</summary>
    public static Bounds AreaOf(Widget widget, Bounds area)
    {
        Vector2 one = widget.ToScreen(area.Min);
        Vector2 other = widget.ToScreen(area.Max);
        return new Bounds(Vector2.Min(one, other), Vector2.Max(one, other));
    }

    private static bool IsLight(Image image) => image is { ShownSprite.Name: Kit.Rays or Kit.Glow };

    /// <summary>Light and shades let letters through.</summary>
    private static bool IsOpaque(Widget widget) => widget is Plate { Tint.A: byte.MaxValue } or UIBaseButton { Look: not ButtonLook.None }
        or Image { IsGlow: false, IsStretched: false, ShownSprite.Name: not (Kit.Rays or Kit.Glow) };

    private static string NameOf(Widget widget) => widget switch
    {
        Label label => $"\"{label.ShownText}\"",
        Image { ShownSprite: { } picture } => picture.Name,
        _ => widget.Name,
    };

    /// <summary>Lines are higher than their letters.</summary>
    private static Bounds LettersOf(Label label)
    {
        Vector2 rim = new(0, label.LetterSize * LineGap);
        return new Bounds(label.TextArea.Min + rim, label.TextArea.Max - rim);
    }

    /// <summary>Compared in the coordinates of the upper one, as both may lie on the same crooked tag.</summary>
    private bool Covers(Widget upper, Label text)
    {
        Bounds area = upper is Label label ? LettersOf(label) : upper.Area;
        Bounds letters = AreaOf(text, LettersOf(text));
        Bounds cover = AreaOf(upper, area);
        if (!cover.Overlaps(letters) || !IsInPicture(upper, (Vector2.Max(cover.Min, letters.Min) + Vector2.Min(cover.Max, letters.Max)) / 2))
            return false;

        if (upper is Image picture)
            return Hides(picture, text);

        Vector2 corner = upper.FromScreen(text.ToScreen(LettersOf(text).Min));
        Vector2 opposite = upper.FromScreen(text.ToScreen(LettersOf(text).Max));
        return area.GrownBy(-Tolerance).Overlaps(new Bounds(Vector2.Min(corner, opposite), Vector2.Max(corner, opposite)));
    }

    private bool Hides(Image picture, Label text)
    {
        Bounds letters = LettersOf(text);
        float step = text.LetterSize / 3;
        int hidden = 0;
        for (float x = letters.Left + step / 2; x < letters.Right; x += step)
        {
            for (float y = letters.Bottom + step / 2; y < letters.Top; y += step)
                hidden += paint.Covers(picture, picture.FromScreen(text.ToScreen(new Vector2(x, y)))) ? 1 : 0;
        }

        return hidden > MostHidden;
    }

    private static bool Holds(Bounds box, Bounds text) => box.GrownBy(Tolerance) is var large && large.Contains(text.Min) && large.Contains(text.Max);

    /// <summary>A text lies on its box, or wholly above or below it as a caption does, but never across the edge.</summary>
    private static bool Carries(Bounds box, Bounds text) =>
        Holds(text.Bottom >= box.Top || text.Top <= box.Bottom ? box with { Min = new Vector2(box.Left, text.Bottom), Max = new Vector2(box.Right, text.Top) } : box, text);

    private void Report(Panel screen, string problem)
    {
        string line = $"{screen.Name}: {problem}";
        if (!problems.TryGetValue(line, out SortedSet<string>? looks))
            problems.Add(line, looks = []);
        looks.Add(look);
    }
}
