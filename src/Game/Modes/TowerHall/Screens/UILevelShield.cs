using System.Numerics;

namespace Game.Modes;

/// <summary>The fox shield with a building's level; grey, with a lock, at level 0.</summary>
internal sealed class UILevelShield : Image
{
    public UILevelShield(Func<int> level, float size = 76)
    {
        Size = new Vector2(size);
        Sprite = () => level() > 0 ? "hall-parts/shield" : "hall-parts/shield.locked";
        Children =
        [
            new Label { Name = "Level", Text = () => $"{level()}", Style = TextStyle.Button with { Size = size * 0.44f }, At = new Vector2(0, -size * 0.03f) },
            new Image("features-2/lock") { Size = new Vector2(size * 0.44f), Anchor = Anchor.BottomRight.By(0.9f, 0.1f), IsShown = () => level() == 0 },
        ];
    }
}
