using System.Numerics;

namespace Engine;

/// <summary>
/// A picture. One with borders is stretched to its rectangle, any other keeps its shape and lies in the middle.
/// </summary>
public class Image : Widget
{
    private Sprite? shown;

    // The name that was asked for; a sprite with a second name reports its first.
    private string? shownName;
    private float amount;

    public Image()
    {
    }

    public Image(string sprite) => Show(Sprites.Get(sprite));

    /// <summary>Read every frame for the name of the picture; an empty name shows nothing.</summary>
    public Func<Phrase>? Sprite { get; set; }

    /// <summary>Multiplies the picture's colours.</summary>
    public Color Tint { get; set; } = Color.White;

    public Func<Color>? TintOf { get; init; }

    /// <summary>How much of the picture is seen, 0 to 1; the rest is cut off.</summary>
    public Func<float>? Amount { get; init; }

    public FillWay FillWay { get; init; } = FillWay.Right;

    /// <summary>Fills the rectangle even if that changes the picture's shape.</summary>
    public bool IsStretched { get; init; }

    /// <summary>Adds light to what lies behind.</summary>
    public bool IsGlow { get; init; }

    public new bool IsMirrored { get; init; }

    public void Show(Sprite? sprite)
    {
        if (shown == sprite)
            return;

        bool isOtherSize = shown?.BoxSize != sprite?.BoxSize;
        (shown, shownName) = (sprite, sprite?.Name);
        if (isOtherSize)
            AskForLayout();
    }

    protected override void OnRefresh()
    {
        if (Sprite != null)
        {
            ReadOnlySpan<char> name = Sprite().Letters;
            if (!name.SequenceEqual(shownName))
            {
                string wanted = name.ToString();
                Show(wanted == "" ? null : Sprites.Get(wanted));
                shownName = wanted;
            }
        }

        if (TintOf != null)
            Tint = TintOf();
        if (Amount != null)
            amount = Amount();
    }

    protected override Vector2 MeasureContent(float width)
    {
        if (shown == null)
            return base.MeasureContent(width);

        Vector2 size = shown.BoxSize;
        if (Width != null)
            return size * (Width.Value / size.X);
        if (Height != null)
            return size * (Height.Value / size.Y);

        return shown.Slice.IsEmpty && size.X > width ? size * (width / size.X) : size;
    }

    protected override void Draw(Batch batch)
    {
        if (shown == null)
            return;

        Bounds area = IsStretched || !shown.Slice.IsEmpty ? DrawnArea : Fitted(DrawnArea, shown.BoxSize);
        Matrix3x2 matrix = IsMirrored ? Matrix3x2.CreateScale(-1, 1, area.Centre) : Matrix3x2.Identity;

        if (Amount != null)
            batch.Filled(shown, matrix, area, amount, FillWay, Tint);
        else if (shown.Slice.IsEmpty)
            batch.Image(shown, matrix, area, Tint, isGlow: IsGlow);
        else
            batch.NineSlice(shown, matrix, area, Tint, isGlow: IsGlow);
    }

    private static Bounds Fitted(Bounds area, Vector2 size)
    {
        float scale = Math.Min(area.Size.X / size.X, area.Size.Y / size.Y);
        return Bounds.Around(area.Centre, size * scale);
    }
}
