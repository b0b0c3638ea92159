using System.Numerics;
using Game.UI;

namespace Game.Battle;

/// <summary>A key of the keyboard, as a hint on what it presses.</summary>
public sealed class UIKeyCap : Plate
{
    public UIKeyCap(string letter) : base("hud/key")
    {
        Size = new Vector2(56, 58);
        Add(new Label { Text = () => letter, Style = new TextStyle { Size = 32, Color = TextStyle.Ink }, At = new Vector2(0, 3) });
    }
}
