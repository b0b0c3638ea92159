using System.Globalization;
using System.Numerics;

namespace Game.UI;

/// <summary>Simple controls for developer tools. Their texts are English and not translated.</summary>
public static class CheatKit
{
    public const float InputWidth = 460;

    private const float CaptionWidth = 250;

    public static UIWindow Window(string title, params IReadOnlyList<Widget> rows) => new()
    {
        TitleText = () => title,
        HasClose = true,
        Body = new Column { Spacing = 14, Align = Align.Stretch, Margin = new Edges(8, 8, 8, 0), Children = [.. rows] },
    };

    /// <summary>A caption followed by its controls.</summary>
    public static Row Line(string caption, params IReadOnlyList<Widget> controls) => new()
    {
        Spacing = 14,
        Children = [new Label { Text = () => caption, Style = TextStyle.Body, Width = CaptionWidth, TextAlign = new Vector2(0, 0.5f) }, .. controls],
    };

    public static UITextInput Input(string hint, string value = "") => new() { Width = InputWidth, MaxLength = 260, Hint = () => hint, Value = value };

    /// <summary>Reads a whole number within a range. Otherwise shows the valid range.</summary>
    public static bool TryReadNumber(string text, int least, int most, out int number)
    {
        if (int.TryParse(text, CultureInfo.InvariantCulture, out number) && number >= least && number <= most)
            return true;

        Refuse($"\"{text}\" is not a whole number from {least} to {most}.");
        return false;
    }

    /// <summary>Tells the developer why a cheat had no effect.</summary>
    public static void Refuse(string reason) => PanelManager.ShowNotice(reason, noticeType: ENotice.OnlyYes);
}
