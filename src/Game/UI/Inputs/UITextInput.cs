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

    /// <summary>Refuses letters that the game cannot draw, and says so once for all that were pasted together.</summary>
    protected override bool Accepts(Rune letter)
    {
        if (letter.Value <= ' ' || Font.Small.Has(letter.Value))
            return base.Accepts(letter);

        if (PanelManager.Instance?.GetPanel<UIToastPanel>() == null)
            PanelManager.ShowToast(LocalizeText.GetLocalize("Notice/NoSuchLetter", letter), seconds: 2);
        return false;
    }

    protected override void Draw(Batch batch)
    {
        string picture = IsWrong?.Invoke() == true ? "ui-kit-2/input.error" : IsTyping ? "ui-kit-2/input.focus" : "ui-kit-2/input";
        batch.NineSlice(Sprites.Get(picture), Matrix3x2.Identity, DrawnArea, Color.White);
        base.Draw(batch);
    }
}
