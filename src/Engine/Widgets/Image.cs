using System.Numerics;

namespace Engine;

/// <summary>
/// A picture. If it has borders, it is stretched to its rectangle. Otherwise it keeps its proportions and is
/// centred.
/// </summary>
public class Image : Widget
{
    private Sprite? shown;

    // The requested name, as a sprite with several names only reports the first.
    private string? shownName;
    private float amount;

    public Image()
    {
    }

    public Image(string sprite) => Show(Sprites.Get(sprite));

    /// <summary>The name of the picture. Read every frame. An empty name shows nothing.</summary>
    public Func<Phrase>? Sprite { get; set; }

    /// <summary>Multiplied with the picture's colours.</summary>
    public Color Tint { get; set; } = Color.White;

    public Func<Color>? TintOf { get; init; }

    /// <summary>The visible share of the picture, from 0 to 1. The rest is cut off.</summary>
    public Func<float>? Amount { get; init; }

    public FillWay FillWay { get; init; } = FillWay.Right;

    /// <summary>Whether to fill the rectangle regardless of the picture's proportions.</summary>
    public bool IsStretched { get; init; }

    /// <summary>Whether to use additive blending.</summary>
    public bool IsGlow { get; init; }

    public new bool IsMirrored { get; init; }

    public Sprite? ShownSprite => shown;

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
