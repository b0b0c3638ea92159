using System.Numerics;

namespace Game.UI;

/// <summary>A button with a picture over its name, as menus have them.</summary>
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
        title.Margin = new Edges(-14, 0, -14, 0);
        title.At = new Vector2(0, titleHeight);
        pictureDrop = picture.AddEffect();
        titleDrop = title.AddEffect();
        Add(picture);
        Add(title);
    }

    /// <summary>The name of the picture.</summary>
    public Func<Phrase>? Picture
    {
        init => picture.Sprite = value;
    }

    /// <summary>Looked up in the texts.</summary>
    public string? Title
    {
        init => title.Key = value;
    }

    /// <summary>Shown as it stands.</summary>
    public Func<Phrase>? TitleText
    {
        init => title.Text = value;
    }

    /// <summary>How far the face goes down under the finger.</summary>
    protected virtual float Drop => 6;

    protected override void OnRefresh()
    {
        base.OnRefresh();
        picture.IsGrey = !IsUsable;
        pictureDrop.Shift = titleDrop.Shift = new Vector2(0, IsPressed && IsUsable ? -Drop : 0);
    }
}

/// <summary>A small square button at the side of a screen.</summary>
public class UITileButton() : UIPictureButton(112, 112, 88, new Vector2(0, 4), -20, TextStyle.Label)
{
    protected override void Draw(Batch batch) =>
        batch.NineSlice(Sprites.Get(IsPressed && IsUsable ? Kit.TilePressed : Kit.Tile), Matrix3x2.Identity, DrawnArea, Color.White);
}

/// <summary>A large button at the foot of a screen that leads to another.</summary>
public class UIMenuButton() : UIPictureButton(170, 132, 100, new Vector2(0, 26), 6, TextStyle.Label with { Size = 32 })
{
    protected override float Drop => 8;

    protected override void Draw(Batch batch)
    {
        ButtonPictures pictures = ButtonPictures.Of(ButtonLook.Violet)!;
        string name = !IsUsable ? pictures.Disabled : IsPressed ? pictures.Pressed : pictures.Normal;
        batch.NineSlice(Sprites.Get(name), Matrix3x2.Identity, DrawnArea, Color.White);
    }
}

/// <summary>An offer at the side of a screen, framed by its rarity, with the time that is left.</summary>
public class UIOfferButton : UIPictureButton
{
    private Sprite frame = Sprites.Get("ui-kit-4/offer.common");

    public UIOfferButton() : base(128, 128, 104, new Vector2(0, 8), 2, TextStyle.Label)
    {
    }

    /// <summary>"rare", "epic" and so on.</summary>
    public string Frame
    {
        init => frame = Sprites.Get($"ui-kit-4/offer.{value}");
    }

    /// <summary>When the offer ends, in UTC.</summary>
    public Func<DateTime>? End
    {
        init
        {
            if (value != null)
                Add(new UICountdown { End = value, Anchor = Anchor.Bottom.By(0.5f, 1) });
        }
    }

    protected override void Draw(Batch batch) =>
        batch.Image(frame, Matrix3x2.Identity, DrawnArea, IsPressed ? Color.Hex("D8D2EE") : Color.White);
}
