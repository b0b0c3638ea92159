/*
 * Draws the pictures of one landscape depth, shifted against the camera for parallax. The
 * constructor picks the depth's colours from the sky and turns the landscape's items into stamps
 * once, so a later change of sky needs a new layer. Draw then works in the layer's own
 * coordinates, and passes single items to their stamp and repeating ones to DrawStrip, which also
 * fills the view above and below them.
 */
using System.Numerics;

namespace Game.Visuals;

/// <summary>One parallax layer of a room's landscape, coloured by the room's sky.</summary>
public sealed class BackGroundLayer : ViewGraphic
{
    /// <summary>The overlap between repetitions, to avoid visible seams.</summary>
    private const float Overlap = 0.03f;

    /// <summary>The haze of painted objects on the back wall, so that they do not distract from the actors.</summary>
    private const float BackHaze = 0.3f;

    private readonly (Stamp Stamp, bool Repeats)[] items;
    private readonly EDepth depth;
    private readonly Landscape landscape;
    private readonly Color fill;

    public BackGroundLayer(EDepth depth, Sky sky, Landscape landscape)
    {
        (this.depth, this.landscape) = (depth, landscape);

        // The layer's position on the sky's colour ramp, and its contrast.
        (float distance, float contrast, DrawLayer) = depth switch
        {
            EDepth.Horizon => (0.35f, 0.6f, DrawLayers.Far + 1),
            EDepth.Far => (1.05f, 0.6f, DrawLayers.Far + 2),
            EDepth.Middle => (1.85f, 0.9f, DrawLayers.Middle + 1),
            EDepth.Near => (2.8f, 0.9f, DrawLayers.Near + 1),
            EDepth.Back => (2.55f, 1.45f, DrawLayers.Near + 2),
            _ => (0f, 0f, DrawLayers.Near + 3),
        };

        // The dark colour lies further along the ramp than the light one: for Middle they are
        // taken at 2.75 and 0.95.
        Duotone greys = Duotone.Between(sky.ToneAt(distance + contrast), sky.ToneAt(distance - contrast));
        Duotone painted = depth == EDepth.Back
            ? new(Color.White, sky.ToneAt(distance).WithAlpha(BackHaze))
            : new(Color.White, sky.ToneAt(distance / 2).WithAlpha(Landscape.FollowOf(depth) * 0.65f));
        // Without haze, black stays black and white becomes the sky's light.
        if (depth == EDepth.Light)
            greys = new Duotone(sky.Light, Color.Clear);

        fill = greys.Middle;
        items = [.. landscape.PicturesOf(depth).Select(item => (StampOf(item, SceneryArt.IsPainted(item.Sprite) ? painted : greys), item.Repeats))];
    }

    public override void Draw(Batch batch)
    {
        // The view is moved the opposite way, so that it can be compared with item positions. With
        // a shift of 3, a view from 10 to 30 becomes 7 to 27.
        Vector2 shift = landscape.ShiftOf(depth, Camera.Main.DrawnArea);
        Matrix3x2 space = Matrix3x2.CreateTranslation(shift);
        Bounds view = Camera.Main.DrawnArea.MovedBy(-shift);
        float time = Clock.Now.Within(Periods.Waves);

        foreach ((Stamp stamp, bool repeats) in items)
        {
            if (repeats)
                DrawStrip(batch, stamp, view, space);
            else
                stamp.Draw(batch, view, space, time);
        }
    }

    private static Stamp StampOf(SceneryItem item, Duotone colours) => new(item.Sprite, item.Position)
    {
        Scale = new Vector2(item.Scale, MathF.Abs(item.Scale)),
        Angle = item.Angle,
        Tint = colours.Tint,
        Haze = colours.Haze,
        IsGlow = item.Depth == EDepth.Light && !SceneryArt.IsPainted(item.Sprite),
    };

    private void DrawStrip(Batch batch, Stamp stamp, Bounds view, in Matrix3x2 space)
    {
        Sprite sprite = stamp.Sprite;
        // Uses the height's scale, which StampOf makes positive, because a mirrored item has a
        // negative X. A width of zero or less would keep the loop below from ending.
        float unit = stamp.Scale.Y * Renderer.ART_UNIT;
        float width = sprite.BoxSize.X * unit - Overlap;

        if (sprite.Points.TryGetValue("foot", out Vector2 foot) && HeightOf(foot) > view.Bottom)
            batch.Rectangle(space, view with { Max = new Vector2(view.Right, HeightOf(foot) + Overlap) }, fill);
        if (sprite.Points.TryGetValue("joint", out Vector2 joint) && HeightOf(joint) < view.Top)
            batch.Rectangle(space, view with { Min = new Vector2(view.Left, HeightOf(joint) - Overlap) }, fill);

        // Starts at the last repetition at or left of the view's edge. With a position of 2, a
        // width of 10 and a left edge of -5, this is -8. The loop runs one width past the right
        // edge, as a picture may reach left of its position.
        float first = stamp.Position.X + MathF.Floor((view.Left - stamp.Position.X) / width) * width;
        for (float x = first; x < view.Right + width; x += width)
            (stamp with { Position = stamp.Position with { X = x } }).Draw(batch, view, space, 0);

        float HeightOf(Vector2 point) => stamp.Position.Y + (sprite.Pivot.Y - point.Y) * unit;
    }
}
