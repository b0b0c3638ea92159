using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>The fox shield with a level on it.</summary>
internal sealed class UIPassShield : Image
{
    public UIPassShield(float width, Func<int> level) : base("pass/shield")
    {
        Size = new Vector2(width, width * 1.1f);
        Add(new Label { Name = "Level", Text = () => $"{level()}", Style = TextStyle.Huge with { Size = width * 0.44f }, At = new Vector2(0, -width * 0.05f) });
    }
}
