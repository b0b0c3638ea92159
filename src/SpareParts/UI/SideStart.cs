namespace Game.UI;

/// <summary>The side from which an element appears.</summary>
public enum SideStart
{
    Left = -1,
    Right = 1,
}
