/*
 * Draws the whole backdrop in code from tiled sprites, gradients and lights. Draw paints from back
 * to front: wall and floor, posts, beam, then the fire if HasHearth is set, and last the glow and
 * vignette over everything. Positions count from the middle of the screen with y growing upwards,
 * and most hang on FloorLine and BeamLine. Flicker derives the fire's motion from the clock, so no
 * animation state is kept between frames.
 */
using System.Numerics;
using Game.Meta;
using Game.UI;

namespace Game.Guilds;

/// <summary>The opaque background of the guild screens: a wall of logs between posts, under a roof beam and lit by a fire.</summary>
public sealed class UITimberHall : Widget
{
    /// <summary>The floor's far edge, from the middle of the screen.</summary>
    public const float FloorLine = -350;

    /// <summary>
    /// The innermost posts stand half of this from the middle, at -340 and 340, and the next ones
    /// at -1020 and 1020.
    /// </summary>
    private const float PostDistance = 680;
    private const float BeamLine = 490;

    private static readonly Color Night = Color.Hex("1E0F26");
    private static readonly Color Firelight = Color.Hex("FF8A2F");

    private readonly Sprite wall = Sprites.Get("guild-hall/wall");
    private readonly Sprite floor = Sprites.Get("guild-hall/floor");
    private readonly Sprite post = Sprites.Get("guild-hall/post");
    private readonly Sprite beam = Sprites.Get("guild-hall/beam");
    private readonly Sprite stones = Sprites.Get("guild-hall/stones");
    private readonly Sprite hearth = Sprites.Get("guild-hall/hearth");
    private readonly Sprite rug = Sprites.Get("guild-hall/rug");
    private readonly Sprite flame = Sprites.Get("guild-hall/flame");
    private readonly Sprite logs = Sprites.Get("guild-hall/logs");

    public UITimberHall()
    {
        Anchor = Anchor.Fill;
        TouchMode = TouchMode.Blocked;
        Add(new UITweenFadeMove());
    }

    /// <summary>
    /// Adds the stone chimney, hearth, rug and fire. The faint warm light over the hall is drawn
    /// either way.
    /// </summary>
    public bool HasHearth { get; init; }

    /// <summary>
    /// The order of the calls is the stacking order, so moving one changes what covers what.
    /// </summary>
    protected override void Draw(Batch batch)
    {
        Bounds area = DrawnArea;
        batch.Tiled(wall, area, new Vector2(0, FloorLine));
        batch.Tiled(floor, area with { Max = new Vector2(area.Right, FloorLine) }, new Vector2(0, FloorLine));
        batch.Gradient(Matrix3x2.Identity, Band(FloorLine - 70, FloorLine), Night.WithAlpha(0.55f), Night.WithAlpha(0));
        // The stones fill the wall between the two innermost posts, so they come before the posts,
        // which then cover their edges.
        if (HasHearth)
            batch.Tiled(stones, new Bounds(new Vector2(-PostDistance / 2, FloorLine), new Vector2(PostDistance / 2, area.Top)), Vector2.Zero);
        // The limit lies half a post distance past the edge, so a post whose middle is off screen
        // still shows its inner part. With a right edge of 960 the limit is 1300, and posts are
        // drawn at 340 and 1020.
        for (float x = PostDistance / 2; x < area.Right + PostDistance / 2; x += PostDistance)
        {
            batch.Centered(post, new Vector2(x, (BeamLine + FloorLine) / 2 - 10));
            batch.Centered(post, new Vector2(-x, (BeamLine + FloorLine) / 2 - 10));
        }

        batch.Gradient(Matrix3x2.Identity, Band(BeamLine - 260, BeamLine), Night.WithAlpha(0.5f), Night.WithAlpha(0));
        batch.Gradient(Matrix3x2.Identity, Band(BeamLine, area.Top), Night, Night.WithAlpha(0.7f));
        batch.Tiled(beam, Band(BeamLine - 8, BeamLine - 8 + beam.BoxSize.Y), new Vector2(0, BeamLine - 8));
        if (HasHearth)
            DrawHearth(batch);
        // Flicker keeps the strength between 0.18 and 0.22.
        batch.Light(new Vector2(0, FloorLine + 60), 2000, Firelight.WithAlpha(0.2f + 0.02f * Flicker(0)));
        batch.Vignette(Matrix3x2.Identity, area, Night.WithAlpha(0.72f), clear: 0.4f);

        Bounds Band(float bottom, float top) => new(new Vector2(area.Left, bottom), new Vector2(area.Right, top));
    }

    /// <summary>A flicker value from -1 to 1 without a visible period.</summary>
    private static float Flicker(int seed) => (float)(0.6 * Math.Sin(RealTime.Now * 7.3 + seed * 2.1) + 0.4 * Math.Sin(RealTime.Now * 12.7 + seed * 4.7));

    /// <summary>
    /// Paints the fire from back to front: rug, hearth, glow, flames, logs and embers. The logs
    /// follow the flames so that they hide the flames' feet.
    /// </summary>
    private void DrawHearth(Batch batch)
    {
        const int flames = 5;
        const int embers = 9;
        batch.Centered(rug, new Vector2(0, FloorLine - 108));
        batch.Centered(hearth, new Vector2(0, FloorLine + 110));
        batch.Light(new Vector2(0, FloorLine + 60), 380, Firelight.WithAlpha(0.42f + 0.08f * Flicker(1)));
        // The five places come out as 2, -2, 1, -1 and 0, so the feet stand at x = 80, -80, 40,
        // -40 and 0, and the sizes are 0.6, 0.6, 0.8, 0.8 and 1.
        for (int i = 0; i < flames; i++)
        {
            // The outer flames come first, so that the tall one stands in front.
            int place = (flames - i) / 2 * (i % 2 == 0 ? 1 : -1);
            // Width and height use the same flicker with opposite signs, so a flame gets thinner
            // as it grows taller.
            Vector2 size = flame.BoxSize * (1 - 0.2f * Math.Abs(place)) * new Vector2(1 - 0.05f * Flicker(i), 1 + 0.09f * Flicker(i));
            Vector2 foot = new(place * 40, FloorLine + 16);
            // The skew is centred on the foot, so the tip sways while the base stays put. Its seed
            // is shifted by the number of flames to keep the sway out of step with the stretching.
            batch.Image(flame, Matrix3x2.CreateSkew(0.09f * Flicker(i + flames), 0, foot), Bounds.Around(foot + new Vector2(0, size.Y / 2), size), Color.White);
        }

        batch.Centered(logs, new Vector2(0, FloorLine + 16));
        for (int i = 0; i < embers; i++)
        {
            // The share of 0.37 per ember spreads the ages, so they do not rise together. At age 0
            // an ember has size 20 at FloorLine + 60; at age 1 it is 130 higher and its size is 0,
            // so it restarts without a visible jump.
            float age = (RealTime.Now * 0.55 + i * 0.37).Within(1);
            batch.Light(new Vector2(i * 22 - 88 + 14 * MathF.Sin(age * 7 + i), FloorLine + 60 + 130 * age), 20 * (1 - age), Color.Hex("FFE38A"));
        }
    }
}
