namespace Game.UI;

/// <summary>
/// Lets players focus a text input with Tab and start typing with Enter. Pointer input still goes to the text input
/// itself.
/// </summary>
public sealed class UIKeyboardField : Button
{
    public UIKeyboardField(UITextInput input)
    {
        input.Anchor = Anchor.Fill;
        Add(input);
        Clicked = input.BeginTyping;
    }
}
