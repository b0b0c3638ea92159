/*
 * Paints the tower's backdrop from two numbers that are read anew in each draw: the height of the
 * view and its greatest value. Their quotient, the share, picks the colours of the sky, the
 * strength of the stars and the tint of the clouds. The layers are painted from back to front:
 * gradient, stars, sun and moon, desert, clouds, vignette. Each layer shifts by its own fraction
 * of the height, which gives the depth. Y grows upwards.
 */
using System.Numerics;
using Game.UI;
using Game.Visuals;

namespace Game.Modes;

/// <summary>The sky behind the tower. With the height of the view it turns from a desert day through clouds and dusk into stars.</summary>
internal sealed class UITowerSky : Widget
{
    private const int Clouds = 46;
    private const int Stars = 90;

    /// <summary>From the ground to the roof, at even distances.</summary>
    private static readonly Color[] Tones =
        [.. "FBE3AE 6FC0DC 4E9BD8 6C8CD4 B98CC4 D9789A 6E4A96 2E2866 15122E".Split(' ').Select(static tone => Color.Hex(tone))];

    private readonly Sprite[] clouds = [Sprites.Get("Tower/cloud.1"), Sprites.Get("Tower/cloud.2")];
    private readonly Sprite desert = Sprites.Get("Tower/desert");
    private readonly Sprite moon = Sprites.Get("Tower/moon");
    private readonly Func<float> height;
    private readonly Func<float> range;

    /// <param name="height">How far the view has risen from the ground, in design pixels.</param>
    /// <param name="range">The greatest such height.</param>
    public UITowerSky(Func<float> height, Func<float> range)
    {
        (this.height, this.range) = (height, range);
        Anchor = Anchor.Fill;
        TouchMode = TouchMode.Blocked;
    }

    protected override void Draw(Batch batch)
    {
        Bounds area = DrawnArea;
        // The divisor is at least 1, so a range of 0 gives no division by zero, and the clamp
        // holds the colours still when the view is pulled past either end.
        float share = Math.Clamp(height() / MathF.Max(range(), 1), 0, 1);
        // The screen spans one step between tones, so the lower edge stops one tone before the
        // last. With 9 tones a share of 0.5 gives 3.5 below and 4.5 above; a share of 1 gives 7
        // and 8.
        float tone = share * (Tones.Length - 2);
        batch.Gradient(Matrix3x2.Identity, area, ToneAt(tone + 1), ToneAt(tone));
        // Stars begin to show at a share of 0.6 and reach full strength at 0.85.
        DrawStars(batch, area, Math.Clamp((share - 0.6f) * 4, 0, 1));
        DrawLights(batch, area);
        DrawDesert(batch, area);
        DrawClouds(batch, area, Color.White.Mixed(ToneAt(tone), 0.2f + 0.55f * share));
        batch.Vignette(Matrix3x2.Identity, area, Kit.Veil.WithAlpha(0.4f));
    }

    private static Color ToneAt(float place)
    {
        // The cap keeps index + 1 inside the array: place 8 gives index 7 and a mix of 1, which is
        // the last tone.
        int index = Math.Min((int)place, Tones.Length - 2);
        return Tones[index].Mixed(Tones[index + 1], place - index);
    }

    private void DrawStars(Batch batch, Bounds area, float strength)
    {
        for (int i = 0; i < Stars && strength > 0; i++)
        {
            // Stars sink slightly as the view rises and wrap around. The 1 added before the
            // remainder keeps it from going negative when the height exceeds the range a little.
            Vector2 place = area.Min + area.Size * new Vector2(Scatter.At(i, 0), (Scatter.At(i, 1) + (range() - height()) * 0.00004f + 1) % 1);
            float shine = 0.7f + 0.3f * (float)Math.Sin(RealTime.Now * (1 + i % 3) + i);
            batch.Ellipse(Matrix3x2.Identity, Bounds.Around(place, new Vector2(4 + 6 * Scatter.At(i, 2))), Color.White.WithAlpha(strength * shine));
        }
    }

    /// <summary>The sun sinks while the view scrolls up, and the moon appears beside the roof.</summary>
    private void DrawLights(Batch batch, Bounds area)
    {
        Color light = TextStyle.Small.Color.Mixed(Color.White, 0.6f);
        Vector2 sun = new(area.Centre.X - 620, area.Top - 330 - height() * 0.11f);
        batch.Ellipse(Matrix3x2.Identity, Bounds.Around(sun, new Vector2(760)), light.WithAlpha(0.6f), light.WithAlpha(0));
        batch.Ellipse(Matrix3x2.Identity, Bounds.Around(sun, new Vector2(190)), light);
        // The moon comes down to 340 below the upper edge just when the height equals the range.
        // With a range of 10000 it starts 1060 above that edge, out of sight.
        batch.Image(moon, Matrix3x2.Identity, Bounds.Around(new Vector2(area.Centre.X + 620, area.Top - 340 + (range() - height()) * 0.14f), moon.BoxSize), Color.White);
    }

    private void DrawDesert(Batch batch, Bounds area)
    {
        // A negative height counts as 0, so the desert never lifts off the lower edge. Its copies
        // overlap by one pixel to leave no seam.
        float bottom = area.Bottom - MathF.Max(height(), 0) * 0.3f;
        for (float left = area.Left; left < area.Right; left += desert.BoxSize.X - 1)
            batch.Image(desert, Matrix3x2.Identity, new Bounds(new Vector2(left, bottom), new Vector2(left, bottom) + desert.BoxSize), Color.White);
    }

    private void DrawClouds(Batch batch, Bounds area, Color tint)
    {
        // The extra 1000 puts the wrap 500 beyond each side, where a cloud's centre can jump
        // unseen.
        float width = area.Size.X + 1000;
        for (int i = 0; i < Clouds; i++)
        {
            // Runs from 0.3 to about 0.69 and sets speed, size, opacity and shift alike. It grows
            // with the index, so nearer clouds are painted over farther ones.
            float nearness = 0.3f + 0.4f * i / Clouds;
            float altitude = range() * 0.78f * Scatter.At(i, 3);
            float x = (Scatter.At(i, 4) * width + RealTime.Now * 30 * nearness).Within(width) - width / 2;
            Sprite cloud = clouds[i % clouds.Length];
            Bounds place = Bounds.Around(area.Centre + new Vector2(x, 200 + (altitude - height()) * nearness), cloud.BoxSize * nearness * 2);
            if (place.Top > area.Bottom && place.Bottom < area.Top)
                batch.Image(cloud, Matrix3x2.Identity, place, tint.WithAlpha(0.3f + nearness));
        }
    }
}
