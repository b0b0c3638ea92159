using System.Numerics;

namespace Game.UI;

/// <summary>A short text that rises and fades out. Pooled.</summary>
public sealed class UIFloatText : Row
{
    private readonly Image image = new() { Size = new Vector2(44) };
    private readonly Label label = new() { Style = TextStyle.Button };
    private readonly WidgetEffect place;
    private string text = "";

    public UIFloatText()
    {
        TouchMode = TouchMode.Transparent;
        Spacing = 8;
        label.Text = () => text;
        Add(image);
        Add(label);
        place = AddEffect();
    }

    public void SetText(string text) => this.text = text;

    /// <summary>Null shows only the text.</summary>
    public void SetSprite(Sprite? sprite)
    {
        image.Show(sprite);
        image.SetActive(sprite != null);
    }

    /// <summary>Rises by 100 pixels within a second, fades out and returns to its pool.</summary>
    public void Action(Vector2 from)
    {
        place.Reset();
        Tweens.Count(this, 0, 100, 1, height => place.Shift = from + new Vector2(0, height)).Then(() => SetActive(false));
        Tweens.Count(this, 1, 0, 0.7f, alpha => place.Alpha = alpha).With(Ease.InQuad);
    }
}
