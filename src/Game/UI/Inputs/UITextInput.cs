/*
 * Restricts typing to letters that the small font has, explains a refusal with a toast, and picks
 * the frame by state, where an invalid text takes precedence over typing.
 */
using System.Numerics;
using System.Text;
using Game.Core;

namespace Game.UI;

/// <summary>A single-line text input.</summary>
public sealed class UITextInput : TextInput
{
    public UITextInput()
    {
        Height = 72;
        Padding = new Edges(24, 8);
    }

    /// <summary>Whether the entered text is invalid.</summary>
    public Func<bool>? IsWrong { get; init; }

    protected override bool Accepts(Rune letter) => CanDraw(letter) && base.Accepts(letter);

    protected override void OnRefused(Rune letter)
    {
        // Letters that only the base class refuses get no toast, and an open toast is not followed
        // by another.
        if (!CanDraw(letter) && PanelManager.Instance?.GetPanel<UIToastPanel>() == null)
            PanelManager.ShowToast(LocalizeText.GetLocalize("Notice/NoSuchLetter", letter), seconds: 2);
    }

    protected override void Draw(Batch batch)
    {
        string picture = IsWrong?.Invoke() == true ? "ui-kit-2/input.error" : IsTyping ? "ui-kit-2/input.focus" : "ui-kit-2/input";
        batch.NineSlice(Sprites.Get(picture), Matrix3x2.Identity, DrawnArea, Color.White);
        base.Draw(batch);
    }

    /// <summary>
    /// Space and control characters pass without a font lookup; base.Accepts still decides on them.
    /// </summary>
    private static bool CanDraw(Rune letter) => letter.Value <= ' ' || Font.Small.Has(letter.Value);
}
