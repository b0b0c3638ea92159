/*
 * Paints a Sky in a space of its own that trails the camera, so that the sky seems far away. Draw
 * works out that space and the part of it in view, lays the gradient as four bands from bottom to
 * top, and then adds stars and the sun or moon. The order matters, as each step is painted over
 * the one before.
 */
using System.Numerics;

namespace Game.Visuals;

/// <summary>Fills the view with a <see cref="Sky"/>: its gradient, its stars, and its sun or moon.</summary>
public sealed class SkyGraphic : ViewGraphic
{
    private const float Follow = 0.95f;
    private const float HorizonHeight = 1.2f;
    private const float MiddleHeight = 4.8f;
    private const float TopHeight = 9.5f;
    private const int Stars = 70;

    /// <summary>Position and diameter of the moon's craters, as shares of its diameter.</summary>
    private static readonly Vector3[] Craters = [new(-0.2f, 0.18f, 0.22f), new(0.2f, -0.02f, 0.14f), new(-0.06f, -0.26f, 0.17f), new(0.16f, 0.28f, 0.08f)];

    private readonly Sky sky;

    public SkyGraphic(Sky sky)
    {
        this.sky = sky;
        DrawLayer = DrawLayers.Far;
    }

    public override void Draw(Batch batch)
    {
        // At rest the shift is zero. With the camera 10 units to the right it is 9.5, so the sky
        // slips by only 0.5 across the view.
        Vector2 shift = (Camera.Main.DrawnArea.Centre - new Vector2(0, Landscape.RestHeight)) * Follow;
        Matrix3x2 space = Matrix3x2.CreateTranslation(shift);
        Bounds view = Camera.Main.DrawnArea.MovedBy(-shift);

        // Min here and Max in the last band leave these two empty, not inverted, when the view
        // ends inside the bands between them.
        Band(MathF.Min(view.Bottom, HorizonHeight), HorizonHeight, sky.Horizon, sky.Horizon);
        Band(HorizonHeight, MiddleHeight, sky.Horizon, sky.Middle);
        Band(MiddleHeight, TopHeight, sky.Middle, sky.Top);
        Band(TopHeight, MathF.Max(view.Top, TopHeight), sky.Top, sky.Top);

        if (sky.IsNight)
            DrawStars(batch, space);
        if (sky.Sun is { } sun)
            DrawSun(batch, space, sun);

        void Band(float bottom, float top, Color low, Color high) =>
            batch.Gradient(space, new Bounds(new Vector2(view.Left, bottom), new Vector2(view.Right, top)), high, low);
    }

    private void DrawStars(Batch batch, in Matrix3x2 space)
    {
        float time = Clock.Now.Within(Periods.Waves);
        for (int i = 0; i < Stars; i++)
        {
            float height = Scatter.At(i, 1);
            Vector2 position = new(Scatter.At(i, 0) * 24 - 12, 3 + height * 9);
            // Stars fade towards the horizon: a height of 0 gives a factor of 0.2, and from 0.4
            // upwards it is 1.
            float shine = (0.7f + 0.3f * MathF.Sin(time * (1 + i % 3) + i)) * MathF.Min(1, 0.2f + height * 2);
            batch.Ellipse(space, Bounds.Around(position, new Vector2(0.04f + 0.05f * Scatter.At(i, 2))), sky.Light.WithAlpha(shine));
        }
    }

    private void DrawSun(Batch batch, in Matrix3x2 space, Vector2 sun)
    {
        Vector2 size = new(sky.SunDiameter);
        batch.Ellipse(space, Bounds.Around(sun, size * 1.6f + new Vector2(5)), sky.Light.WithAlpha(sky.IsNight ? 0.3f : 0.62f), sky.Light.WithAlpha(0));
        batch.Ellipse(space, Bounds.Around(sun, size), sky.Light.Mixed(sky.Horizon, sky.IsNight ? 0.3f : 0.15f));
        if (!sky.IsNight)
            return;

        foreach (Vector3 crater in Craters)
            batch.Ellipse(space, Bounds.Around(sun + size * new Vector2(crater.X, crater.Y), size * crater.Z), sky.Middle.WithAlpha(0.16f));
    }
}
