namespace Game.UI;

/// <summary>From which side something comes.</summary>
public enum SideStart
{
    Left = -1,
    Right = 1,
}
