/*
 * Paints the scene behind a floor's details and places the figures in it. Show must run first to
 * choose the sky and add the hero with either a boss or a turning sign; Draw then reads that sky
 * in every frame. The layers go from back to front, so the arcade covers the sky and clouds and
 * the balustrade covers the edge of the floor. Figures and stonework share FloorLine, so moving it
 * moves both. Y grows upwards.
 */
using System.Numerics;
using Game.Data;
using Game.UI;
using Game.Visuals;

namespace Game.Modes;

/// <summary>The scene behind a floor's details: the hero on a balcony faces the rule's sign or the boss, at the floor's time of day.</summary>
internal sealed class UITowerBalcony : Widget
{
    /// <summary>The height of the balcony's floor, from the middle of the screen.</summary>
    private const float FloorLine = -210;

    private static readonly Color Below = Color.Hex("1B1433");
    private static readonly Color NightStone = Color.Hex("7C80E8");

    private readonly Sprite arcade = Sprites.Get("Tower/arcade");
    private readonly Sprite balustrade = Sprites.Get("Tower/balustrade");
    private readonly Sprite cloud = Sprites.Get("Tower/cloud.1");
    /// <summary>
    /// Has a value from the start, so that a draw before Show finds a sky.
    /// </summary>
    private Sky sky = TowerWorld.SkyOf(EChallenge.Normal);

    public UITowerBalcony()
    {
        Anchor = Anchor.Fill;
        TouchMode = TouchMode.Blocked;
        Add(new UITweenFadeMove());
    }

    /// <summary>
    /// Each call adds its figures to the children that are already there. A floor with a boss
    /// returns early and gets no sign.
    /// </summary>
    public void Show(ChallengeData challenge)
    {
        sky = TowerWorld.SkyOf(challenge.Challenge);
        UIPlayerActor hero = Add(Standing(new UIPlayerActor { FigureHeight = 300 }, x: -690));
        hero.Show(DataManager.Save.User.HeroCurrent);
        if (challenge.Boss is { } boss)
        {
            // The actor is named by the last part of the path: "a/b/c" gives "c".
            Add(Standing(new UIActor { FigureHeight = 510, LooksLeft = true }, x: -150)).Show(boss.Path.Split('/')[^1]);
            return;
        }

        Vector2 place = new(-170, 110);
        Add(new Image(Kit.Rays) { Size = new Vector2(820), At = place, Tint = sky.Light, Components = [new Spinner { DegreesPerSecond = 10 }] });
        Add(new UITowerSign(400) { At = place, Components = [new UIHover { Distance = 12 }] }).Show(challenge);
    }

    protected override void Draw(Batch batch)
    {
        Bounds area = DrawnArea;
        float floor = area.Centre.Y + FloorLine;
        // Two gradients meet here with the same colour, 380 above the floor and 170 above the
        // middle of the screen, so the joint does not show.
        float middle = floor + 380;
        batch.Gradient(Matrix3x2.Identity, area with { Min = new Vector2(area.Left, middle) }, sky.Top, sky.Middle);
        batch.Gradient(Matrix3x2.Identity, new Bounds(new Vector2(area.Left, floor), new Vector2(area.Right, middle)), sky.Middle, sky.Horizon);
        DrawAir(batch, area, floor);

        Color stone = sky.IsNight ? NightStone : sky.GroundLight;
        float top = floor + arcade.BoxSize.Y;
        DrawStrip(batch, arcade, area, floor, stone);
        // Fills the wall above the arcade. It starts one pixel lower to hide the seam, and the
        // maximum keeps the rectangle from turning over when the arcade already reaches past the
        // screen.
        batch.Rectangle(Matrix3x2.Identity, new Bounds(new Vector2(area.Left, top - 1), new Vector2(area.Right, MathF.Max(area.Top, top))), Color.Hex("B98558").Times(stone));
        batch.Rectangle(Matrix3x2.Identity, area with { Max = new Vector2(area.Right, floor) }, Below);
        DrawStrip(batch, balustrade, area, floor - balustrade.BoxSize.Y / 2, sky.GroundLight);
        batch.Vignette(Matrix3x2.Identity, area, Below.WithAlpha(0.55f));
    }

    /// <summary>
    /// At is the figure's centre, so half its height is added to stand its feet on the floor line:
    /// a hero of 300 is placed at -60, a boss of 510 at 45.
    /// </summary>
    private static T Standing<T>(T actor, float x) where T : UIActor
    {
        actor.At = new Vector2(x, FloorLine + actor.FigureHeight / 2);
        return actor;
    }

    /// <summary>Repeats a picture sideways, with one copy centred behind the sign.</summary>
    private static void DrawStrip(Batch batch, Sprite picture, Bounds area, float bottom, Color tint)
    {
        float pitch = picture.BoxSize.X - 1;
        // The loop steps back from the centred copy by whole pitches until it starts at or before
        // the left edge. With a left edge of 0, a centre of 960 and a pitch of 399, first is
        // 590.5; two steps back start the strip at -207.5.
        float first = area.Centre.X - 170 - pitch / 2;
        for (float left = first - MathF.Ceiling((first - area.Left) / pitch) * pitch; left < area.Right; left += pitch)
            batch.Image(picture, Matrix3x2.Identity, new Bounds(new Vector2(left, bottom), new Vector2(left, bottom) + picture.BoxSize), tint);
    }

    private void DrawAir(Batch batch, Bounds area, float floor)
    {
        for (int i = 0; i < 70 && sky.IsNight; i++)
        {
            Vector2 star = new(area.Left + area.Size.X * Scatter.At(i, 0), floor + 150 + 600 * Scatter.At(i, 1));
            batch.Ellipse(Matrix3x2.Identity, Bounds.Around(star, new Vector2(4 + 5 * Scatter.At(i, 2))), sky.Light);
        }

        // One cloud's width is added on each side, so a cloud wraps only when it is wholly out of
        // view.
        float width = area.Size.X + cloud.BoxSize.X * 2;
        for (int i = 0; i < 7; i++)
        {
            // The seven clouds start evenly spaced and drift at 10 to 16 pixels a second, so their
            // distances change with time.
            float x = (width * i / 7 + RealTime.Now * (10 + i)).Within(width) - width / 2;
            Vector2 place = new(area.Centre.X + x, floor + 90 + 300 * Scatter.At(i, 5));
            batch.Image(cloud, Matrix3x2.Identity, Bounds.Around(place, cloud.BoxSize), sky.Horizon.Mixed(sky.Light, sky.IsNight ? 0 : 0.6f).WithAlpha(0.6f));
        }
    }
}
