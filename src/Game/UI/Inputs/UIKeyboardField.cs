namespace Game.UI;

/// <summary>Lets Tab reach a text input and Enter begin typing in it. The pointer still goes to the input itself.</summary>
public sealed class UIKeyboardField : Button
{
    public UIKeyboardField(UITextInput input)
    {
        input.Anchor = Anchor.Fill;
        Add(input);
        Clicked = input.BeginTyping;
    }
}
