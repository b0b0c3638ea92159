using System.Numerics;

namespace Game.UI;

/// <summary>A menu button with a picture above its title.</summary>
public abstract class UIPictureButton : UIBaseButton
{
    private readonly Image picture = new();
    private readonly Label title = new() { Anchor = Anchor.Bottom };
    private readonly WidgetEffect pictureDrop;
    private readonly WidgetEffect titleDrop;

    protected UIPictureButton(float width, float height, float pictureSize, Vector2 pictureAt, float titleHeight, TextStyle style)
    {
        Look = ButtonLook.None;
        Size = new Vector2(width, height);
        Padding = 0;
        picture.Size = new Vector2(pictureSize);
        picture.At = pictureAt;
        title.Style = style;
        // Below the picture there is room at both sides, on it there is none.
        title.Margin = new Edges(titleHeight < 0 ? -10 : 10, 0);
        title.At = new Vector2(0, titleHeight);
        pictureDrop = picture.AddEffect();
        titleDrop = title.AddEffect();
        Add(picture);
        Add(title);
    }

    /// <summary>The name of the picture.</summary>
    public Func<Phrase>? Picture
    {
        set => picture.Sprite = value;
    }

    /// <summary>The key of a localised text.</summary>
    public string? Title
    {
        set => title.Key = value;
    }

    /// <summary>A text that is shown as it is.</summary>
    public Func<Phrase>? TitleText
    {
        set => title.Text = value;
    }

    /// <summary>How far the face moves down when pressed.</summary>
    protected virtual float Drop => 6;

    protected override void OnRefresh()
    {
        base.OnRefresh();
        picture.IsGrey = !IsUsable;
        pictureDrop.Shift = titleDrop.Shift = new Vector2(0, IsPressed && IsUsable ? -Drop : 0);
    }
}
