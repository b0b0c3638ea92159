/*
 * Draws one kind of weather per instance, chosen in the constructor, which also picks the layer.
 * Draw passes control to the methods for that kind, which place their particles by index. Scatter
 * turns an index into constant traits, told apart by its second argument: Drift uses 0, 1 and 2
 * for start and speed, so a method that calls it takes another number for a trait that should be
 * independent of these. Swaying is added to the result of Drift and runs on Now, while Drift
 * itself reads the unwrapped clock.
 */
using System.Numerics;

namespace Game.Visuals;

/// <summary>
/// Draws the weather of a room behind its terrain and actors. Every particle's position is a function of the time, wrapped
/// around the view, so there is no state and nothing to simulate.
/// </summary>
public sealed class WeatherGraphic : ViewGraphic
{
    private static readonly Color Water = Color.Hex("E4F8FF");
    private static readonly Color[] Autumn = [Color.Hex("E8B64C"), Color.Hex("C98A4A"), Color.Hex("B9B04A")];
    private static readonly Color[] Blossom = [Color.Hex("FBDDE8"), Color.Hex("F3C4D8")];

    private readonly EWeather weather;

    public WeatherGraphic(EWeather weather)
    {
        this.weather = weather;
        // SkyGraphic is on DrawLayers.Far, so lightning goes directly after it, where the
        // landscape can still cover the bolt.
        DrawLayer = weather == EWeather.Lightning ? DrawLayers.Far + 1 : DrawLayers.Veil + 1;
    }

    /// <summary>
    /// A sine of this time passes the wrap without a jump only if its factor times Periods.Waves is
    /// a whole number of turns. Check a new factor against that period.
    /// </summary>
    private static float Now => Clock.Now.Within(Periods.Waves);

    /// <summary>
    /// The area in which particles wrap around: larger than any view in a window of this shape, also while a boss fight shows more
    /// of the room in a flat one.
    /// </summary>
    private static Vector2 Field =>
        Vector2.Max(new Vector2(24, 16), 2 * new Vector2(Camera.HALF_HEIGHT * Screen.Aspect, Camera.HALF_WIDTH / Screen.Aspect) + Vector2.One);

    public override void Draw(Batch batch)
    {
        // A kind without a case here draws nothing.
        switch (weather)
        {
            case EWeather.Bubbles:
                DrawBubbles(batch);
                break;
            case EWeather.Mist:
                DrawMist(batch);
                break;
            case EWeather.Rain:
                DrawStreaks(batch, 260, new Vector2(-3.5f, -15), 0.85f, 0.6f);
                DrawSplashes(batch);
                break;
            case EWeather.Snow:
                DrawSnow(batch);
                break;
            case EWeather.Lightning:
                DrawLightning(batch);
                break;
            case EWeather.Drips:
                DrawStreaks(batch, 12, new Vector2(0, -8), 0.22f, 0.6f);
                break;
            case EWeather.Embers:
                DrawEmbers(batch);
                break;
            case EWeather.Wind:
                DrawStreaks(batch, 12, new Vector2(-7, -0.1f), 2.2f, 0.22f);
                break;
            case EWeather.Leaves:
                DrawLeaves(batch, 46, 0.28f, Autumn);
                break;
            case EWeather.Petals:
                DrawLeaves(batch, 34, 0.18f, Blossom);
                break;
            case EWeather.Fireflies:
                DrawMotes(batch, 30, 0.5f, Color.Hex("D8FF8C"));
                break;
            case EWeather.Sand:
                DrawSand(batch);
                break;
            case EWeather.Dust:
                DrawMotes(batch, 44, 0.2f, Color.Hex("FFF3D0A0"));
                break;
        }
    }

    private static void DrawBubbles(Batch batch)
    {
        for (int i = 0; i < 36; i++)
        {
            Vector2 position = Drift(i, new Vector2(0, 0.8f)) + new Vector2(MathF.Sin(Now * 1.8f + i) * 0.12f, 0);
            Bounds bubble = Bounds.Around(position, new Vector2(0.1f + 0.16f * Scatter.At(i, 3)));
            batch.Ring(Matrix3x2.Identity, bubble, Water.WithAlpha(0.1f), Water.WithAlpha(0.55f), 0.4f);
        }
    }

    /// <summary>The glow of unseen fires on the horizon, and sparks that rise from it. They are too small to be taken for shots.</summary>
    private static void DrawEmbers(Batch batch)
    {
        Color glow = Color.Hex("FFB060");
        Bounds view = Camera.Main.DrawnArea;
        batch.Gradient(Matrix3x2.Identity, new Bounds(new Vector2(view.Left, 0), new Vector2(view.Right, 2.6f)), glow.WithAlpha(0), glow.WithAlpha(0.18f));
        for (int i = 0; i < 40; i++)
        {
            Vector2 position = Drift(i, new Vector2(0.3f, 1.1f)) + new Vector2(MathF.Sin(Now * 2.2f + i) * 0.2f, 0);
            Vector2 size = new Vector2(0.05f, 0.09f) * (0.6f + Scatter.At(i, 3));
            batch.Ellipse(Matrix3x2.Identity, Bounds.Around(position, size), glow.WithAlpha(0.55f + 0.35f * MathF.Sin(Now * 5 + i)));
        }
    }

    private static void DrawMist(Batch batch)
    {
        Color mist = Color.Hex("F4FAEA");
        Bounds view = Camera.Main.DrawnArea;
        batch.Gradient(Matrix3x2.Identity, new Bounds(new Vector2(view.Left, 0), new Vector2(view.Right, 2.4f)), mist.WithAlpha(0), mist.WithAlpha(0.4f));
        for (int i = 0; i < 9; i++)
        {
            Vector2 position = Drift(i, new Vector2(0.3f, 0)) with { Y = 0.3f + Scatter.At(i, 5) * 2.2f };
            // A bank is 9 wide, so its jump from one edge of the field to the other could be seen.
            // It is therefore invisible at the edge and full from 3 units inside: in a field 24
            // wide, a bank 10.5 from the centre has a fade of 0.5.
            float fade = Math.Clamp((Field.X / 2 - MathF.Abs(position.X - view.Centre.X)) / 3, 0, 1);
            batch.Ellipse(Matrix3x2.Identity, Bounds.Around(position, new Vector2(9, 1.5f)), mist.WithAlpha(0.36f * fade), mist.WithAlpha(0));
        }
    }

    private static void DrawStreaks(Batch batch, int count, Vector2 velocity, float length, float opacity)
    {
        // The streak lies along the x axis around the origin, and this turns it into its direction
        // of travel: drips with a velocity of (0, -8) get -90 degrees and hang upright.
        Matrix3x2 turn = Matrix3x2.CreateRotation(MathF.Atan2(velocity.Y, velocity.X));
        for (int i = 0; i < count; i++)
        {
            float nearness = 0.5f + 0.5f * Scatter.At(i, 3);
            Bounds streak = Bounds.Around(Vector2.Zero, new Vector2(length, 0.045f) * nearness);
            batch.Ellipse(turn with { Translation = Drift(i, velocity) }, streak, Water.WithAlpha(opacity * nearness));
        }
    }

    private static void DrawSnow(Batch batch)
    {
        for (int i = 0; i < 130; i++)
        {
            // Uses the same random number as the speed in Drift, so that large flakes also fall
            // faster: 0 gives a flake of 0.048 at 70 % of the velocity, 1 gives 0.12 at 130 %.
            float nearness = 0.4f + 0.6f * Scatter.At(i, 2);
            Vector2 position = Drift(i, new Vector2(-0.6f, -1.2f)) + new Vector2(MathF.Sin(Now * 1.3f + i) * 0.3f, 0);
            batch.Ellipse(Matrix3x2.Identity, Bounds.Around(position, new Vector2(0.12f * nearness)), Color.White.WithAlpha(0.8f * nearness));
        }
    }

    /// <summary>
    /// Thin streams that trickle from above at fixed places of the room, and spread as they fall. They begin above the view of
    /// the highest room.
    /// </summary>
    private static void DrawSand(Batch batch)
    {
        const float pitch = 7.3f;
        const float height = 18;
        Color sand = Color.Hex("FFE3A0");
        Bounds view = Camera.Main.DrawnArea;
        // Streams are numbered from the room's origin, so they stay in place when the camera
        // moves. Floor is needed left of it, where a cast alone rounds towards zero: -1.37 must
        // become -2, not -1.
        for (int stream = (int)MathF.Floor(view.Left / pitch) - 1; stream * pitch < view.Right; stream++)
        {
            float x = (stream + 0.32f) * pitch;
            batch.Gradient(Matrix3x2.Identity, new Bounds(new Vector2(x - 0.06f, 0), new Vector2(x + 0.06f, height)), sand.WithAlpha(0.7f), sand.WithAlpha(0.08f));
            batch.Ellipse(Matrix3x2.Identity, Bounds.Around(new Vector2(x, 0), new Vector2(1.6f, 1.1f)), sand.WithAlpha(0.45f), sand.WithAlpha(0));
            for (int i = 0; i < 54; i++)
            {
                // The share of the fall that is done, from 0 at the top to 1 at the floor. A grain
                // takes about 3.7 to 5 seconds, and its sideways offset grows with this share up
                // to 0.25.
                float fallen = (Scatter.At(i, stream) + Clock.Now * (0.2f + 0.07f * Scatter.At(i, 1))).Within(1);
                Vector2 position = new(x + (Scatter.At(i, 2) - 0.5f) * 0.5f * fallen, height * (1 - fallen));
                batch.Ellipse(Matrix3x2.Identity, Bounds.Around(position, new Vector2(0.05f, 0.2f)), sand.WithAlpha(0.7f));
            }
        }
    }

    private static void DrawSplashes(Batch batch)
    {
        Bounds view = Camera.Main.DrawnArea;
        for (int i = 0; i < 22; i++)
        {
            // The whole part picks the place and the fraction is the age: 7.25 gives place 7 and a
            // ring of 0.15 by 0.1 with an opacity of 0.6. The place changes when the age returns
            // to 0, where the ring has no size, so the jump is not seen.
            double cycle = Clock.Now * 3 + Scatter.At(i, 4);
            float age = cycle.Within(1);
            Vector2 position = new(view.Left + view.Size.X * Scatter.At(i, (int)cycle), 0.03f);
            batch.Ring(Matrix3x2.Identity, Bounds.Around(position, new Vector2(0.6f, 0.4f) * age), Color.Clear, Water.WithAlpha(0.8f * (1 - age)), 0.25f);
        }
    }

    /// <summary>A bolt behind the landscape every few seconds. It fades once and does not flicker.</summary>
    private static void DrawLightning(Batch batch)
    {
        const float interval = 4;
        const float fadeSeconds = 0.7f;
        // Positive only in the first 0.7 seconds of each interval: 0.35 seconds in, it is 0.5.
        float strength = 1 - Clock.Now.Within(interval) / fadeSeconds;
        if (strength <= 0)
            return;

        // The number of the interval is the seed, so the bolt keeps its offset from the centre of
        // the view while it fades.
        Vector2 top = Camera.Main.DrawnArea.Centre + new Vector2(Scatter.At((int)(Clock.Now / interval), 7) * 10 - 5, 5.2f);
        batch.Ellipse(Matrix3x2.Identity, Bounds.Around(top - new Vector2(0, 2), new Vector2(12)), Water.WithAlpha(0.3f * strength), Water.WithAlpha(0));
        batch.Sprite(Sprites.Get("scenery-land/lightning"), Matrix3x2.CreateTranslation(top), Water.WithAlpha(strength));
    }

    private static void DrawLeaves(Batch batch, int count, float length, Color[] colours)
    {
        for (int i = 0; i < count; i++)
        {
            // Drives both the angle and the sideways offset, so that a leaf tilts in step with its
            // swing.
            float swing = MathF.Sin(Now * 1.6f + i);
            Matrix3x2 pose = Matrix3x2.CreateRotation(swing * 0.9f + i) with { Translation = Drift(i, new Vector2(-0.8f, -0.9f)) + new Vector2(swing * 0.5f, 0) };
            // The thickness varies between 15 and 55 % of the length, which looks like a leaf
            // turning over.
            Vector2 size = new(length, length * (0.35f + 0.2f * MathF.Sin(Now * 3 + i)));
            batch.Ellipse(pose, Bounds.Around(Vector2.Zero, size), colours[i % colours.Length].WithAlpha(0.85f));
        }
    }

    private static void DrawMotes(Batch batch, int count, float size, Color colour)
    {
        for (int i = 0; i < count; i++)
        {
            Vector2 position = Drift(i, new Vector2(0.12f, 0.08f)) + new Vector2(MathF.Sin(Now * 0.6f + i), MathF.Cos(Now * 0.8f + i * 2)) * 0.4f;
            Color shine = colour.Faded(0.55f + 0.45f * MathF.Sin(Now * 1.5f + i * 1.7f));
            batch.Ellipse(Matrix3x2.Identity, Bounds.Around(position, new Vector2(size)), shine.Faded(0.4f), shine.WithAlpha(0), isGlow: true);
            batch.Ellipse(Matrix3x2.Identity, Bounds.Around(position, new Vector2(size * 0.17f)), shine);
        }
    }

    /// <summary>Where a particle is now. Each has its own start and moves at 70 to 130 % of the velocity.</summary>
    private static Vector2 Drift(int index, Vector2 velocity)
    {
        Vector2 field = Field;
        Vector2 corner = Camera.Main.DrawnArea.Centre - field / 2;
        // Subtracting the corner here and adding it again after wrapping ties particles to the
        // room, not to the camera. With a field 24 wide, a share of 0.25 and no speed, a camera at
        // 0 gives -12 + 18 = 6, and one at 10 gives -2 + 8 = 6. Only a particle that leaves the
        // field moves, by a whole field.
        Vector2 start = field * new Vector2(Scatter.At(index, 0), Scatter.At(index, 1)) - corner;
        Vector2 speed = velocity * (0.7f + 0.6f * Scatter.At(index, 2));
        // Not Now, whose wrap would make particles jump. As a double, the time keeps the sums
        // precise until they are wrapped.
        double time = Clock.Now;
        return corner + new Vector2((start.X + speed.X * time).Within(field.X), (start.Y + speed.Y * time).Within(field.Y));
    }
}
