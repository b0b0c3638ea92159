namespace Game.UI;

/// <summary>A small button with an English label, for developer tools.</summary>
public class UIButtonCheat : UIBaseButton
{
    public UIButtonCheat(string label, Action? action = null)
    {
        Height = 76;
        TextStyle = TextStyle.Label;
        Text = () => CheatName;
        SetCheat(label, action);
    }

    public string CheatName { get; private set; } = "";

    /// <summary>Replaces label and action. Scripts find the button as "Cheat" followed by the letters and digits of its label.</summary>
    public void SetCheat(string label, Action? action)
    {
        CheatName = label;
        Name = $"Cheat{string.Concat(label.Where(char.IsLetterOrDigit))}";
        Clicked = action;
    }
}
