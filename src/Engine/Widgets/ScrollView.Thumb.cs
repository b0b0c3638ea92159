using System.Numerics;

namespace Engine;

/// <summary>The scroll bar. It is more visible while the content moves.</summary>
public partial class ScrollView
{
    private const float ThumbScale = 0.5f;
    private const float ShortestThumb = 36;
    private const float ThumbAtRest = 0.45f;

    private float thumbAlpha = 1;

    /// <summary>False for lists that snap to an item, and for those without an end.</summary>
    private protected virtual bool RestsAnywhere => true;

    private protected virtual bool HasThumb => true;

    protected override void DrawOver(Batch batch)
    {
        Vector2 range = Range;
        if (range == Vector2.Zero || !HasThumb || Screens.Current.ScrollThumb is not { } thumb)
            return;

        Bounds area = DrawnArea;
        Vector2 seen = ViewSize / Vector2.Max(ContentSize, Vector2.One);
        Vector2 length = Vector2.Max(area.Size * seen, new Vector2(ShortestThumb));
        Vector2 place = Vector2.Clamp(Offset / Vector2.Max(range, Vector2.One), Vector2.Zero, Vector2.One) * (area.Size - length);
        Color tint = Color.White.WithAlpha(thumbAlpha);
        float thickness = thumb.BoxSize.X * ThumbScale;

        if (range.Y > 0)
            DrawThumb(batch, thumb, new Vector2(area.Right + thickness, area.Top - place.Y - length.Y / 2), 0, length.Y, tint);
        if (range.X > 0)
            DrawThumb(batch, thumb, new Vector2(area.Left + place.X + length.X / 2, area.Bottom - thickness), MathF.PI / 2, length.X, tint);
    }

    private static void DrawThumb(Batch batch, Sprite thumb, Vector2 middle, float turn, float length, Color tint)
    {
        Matrix3x2 matrix = Matrix3x2.CreateScale(ThumbScale) * Matrix3x2.CreateRotation(turn) * Matrix3x2.CreateTranslation(middle);
        batch.NineSlice(thumb, matrix, Bounds.Around(Vector2.Zero, new Vector2(thumb.BoxSize.X, length / ThumbScale)), tint);
    }

    private void FadeThumb(float delta) => thumbAlpha += ((IsMoving ? 1 : ThumbAtRest) - thumbAlpha) * (1 - MathF.Exp(-4 * delta));
}
