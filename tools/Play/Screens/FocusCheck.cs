using System.Numerics;
using Game.Core;
using Game.UI;

namespace Play;

/// <summary>
/// Walks through a screen with Tab, as a player without a mouse does. It begins at what he wants there, and shows him at each step where
/// he is.
/// </summary>
internal sealed class FocusCheck(Host host) : Owner
{
    /// <summary>More than any screen has buttons.</summary>
    private const int MostSteps = 400;

    /// <summary>In design pixels.</summary>
    private const float Tolerance = 2;

    /// <summary>Texts that name the mouse, as there is another version for keys.</summary>
    private readonly HashSet<string> mouseHints =
    [
        .. Languages.TextsOf(Languages.English).Keys
            .Where(static key => key.EndsWith(InputHint.KEYS, StringComparison.Ordinal))
            .Select(static key => LocalizeText.GetLocalize(key[..^InputHint.KEYS.Length])),
    ];

    public override TimeKind Time => TimeKind.Real;

    /// <returns>What is wrong, one line each.</returns>
    public async Task<IReadOnlyCollection<string>> Look(Panel screen)
    {
        (ScrollView List, Vector2 Offset)[] before = [.. screen.FindAllBelow<ScrollView>().Select(static list => (list, list.Offset))];
        HashSet<string> problems = [];
        HashSet<Button> reached = [];
        Button? first = null;

        // Others appear only while Tab goes round, such as the one below new rewards.
        List<Button> shown = screen.FindAllBelow<Button>();
        Screens.Current.Focus(null);
        while (reached.Count < MostSteps && await Next() is { } button && reached.Add(button))
        {
            first ??= button;
            if (first.IsAside && button is { IsAside: false, IsUsable: true } && shown.Contains(button))
            {
                problems.Add($"the first Tab leads to {first.Name}, not to {button.Name}");
                first = button;
            }

            if (ClippedBy(button) is { } outer)
                problems.Add($"{outer.Name} cuts off the focus frame of {button.Name}");
        }

        foreach (Label hint in screen.FindAllBelow<Label>().Where(label => label.IsSeen && mouseHints.Contains(label.ShownText)))
            problems.Add($"\"{hint.ShownText}\" names the mouse to a player with keys");
        foreach (TextInput field in screen.FindAllBelow<TextInput>().Where(field => field.IsSeen && !reached.Contains(field.FindAbove<Button>()!)))
            problems.Add($"Tab does not reach {field.Name}");

        Screens.Current.Focus(null);
        Array.ForEach(before, static one => one.List.Offset = one.Offset);
        return problems;
    }

    /// <summary>Presses Tab, and lets a list scroll to the button.</summary>
    private async Task<Button?> Next()
    {
        new Hands(host).Tap(Key.Tab);
        await NextFrame();
        await NextFrame();
        return Screens.Current.Focused;
    }

    private static Widget? ClippedBy(Button button)
    {
        Bounds frame = ScreenCheck.AreaOf(button, button.FocusArea);
        for (Widget? outer = button.HasFocusFrame ? button.Outer : null; outer != null; outer = outer.Outer)
        {
            if (outer.IsClipping && ScreenCheck.AreaOf(outer, outer.ClipArea).GrownBy(Tolerance) is var view && !(view.Contains(frame.Min) && view.Contains(frame.Max)))
                return outer;
        }

        return null;
    }
}
