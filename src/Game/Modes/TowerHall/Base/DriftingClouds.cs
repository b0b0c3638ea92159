/*
 * Draws a fixed set of clouds whose size, height and drift follow from index and clock, so none
 * keeps state between frames.
 */
using System.Numerics;
using Game.Visuals;

namespace Game.Modes;

/// <summary>Clouds that drift across the view, in the colours of the sky.</summary>
internal sealed class DriftingClouds : ViewGraphic
{
    private const int Clouds = 6;
    private const float Span = 52;
    /// <summary>
    /// When the view moves 10 units the clouds move 9, so they slip by only 1 and look distant.
    /// </summary>
    private const float Follow = 0.9f;

    private readonly Sprite cloud = SceneryArt.Find("cloud")!;
    private readonly Duotone colours;

    public DriftingClouds(Sky sky)
    {
        colours = Duotone.Between(sky.Middle.Mixed(sky.Top, 0.6f), sky.Middle.Mixed(sky.Horizon, 0.15f));
        DrawLayer = DrawLayers.Far + 1;
    }

    public override void Draw(Batch batch)
    {
        Bounds view = Camera.Main.DrawnArea;
        for (int i = 0; i < Clouds; i++)
        {
            float size = 0.5f + 0.6f * Scatter.At(i, 0);
            // Starts lie 52 / 6, about 8.7 units apart; larger clouds drift faster, so the gaps
            // change over time.
            float x = (i * Span / Clouds + Clock.Now * 0.2 * size).Within(Span) - Span / 2;
            Vector2 place = new(x + view.Centre.X * Follow, 9 + 3.6f * Scatter.At(i, 1));
            Stamp stamp = new(cloud, place) { Scale = new Vector2(i % 2 == 0 ? size : -size, size), Tint = colours.Tint, Haze = colours.Haze };
            stamp.Draw(batch, view, Matrix3x2.Identity, 0);
        }
    }
}
