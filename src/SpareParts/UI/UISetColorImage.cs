namespace Game.UI;

/// <summary>Sets the colour of its picture.</summary>
public sealed class UISetColorImage : Component
{
    private Image Image => field ??= Get<Image>();

    public void SetColor(Color color) => Image.Tint = color;
}
