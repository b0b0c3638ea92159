/*
 * Draws the whole battle overlay by hand in one widget, with fixed names, numbers and fill levels.
 * Draw runs the four parts on each call, and later calls lie over earlier ones, so their order
 * matters. The helpers take design pixels from the top left of a 1920 by 1080 screen, and Box and
 * Text turn them into coordinates around the centre with y pointing up. Only the text layouts are
 * kept between calls.
 */
using System.Numerics;
using Engine;

namespace Viewer;

/// <summary>What lies over a battle: the hero, the boss, the road and the controls.</summary>
internal sealed class MockDisplay : Widget
{
    /// <summary>
    /// Layouts are found by their text alone: the first draw fixes style and alignment, so a text
    /// shown in two places has to look the same in both.
    /// </summary>
    private readonly Dictionary<string, TextLayout> texts = [];

    public MockDisplay() => Anchor = Anchor.Fill;

    protected override void Draw(Batch batch)
    {
        DrawHero(batch);
        DrawBoss(batch);
        DrawRoad(batch);
        DrawControls(batch);
    }

    private void DrawHero(Batch batch)
    {
        Slice(batch, "ui-kit-4/plate", 24, 24, 330, 92);
        Slice(batch, "ui-kit-4/offer.epic", 27, 18, 104, 104);
        Picture(batch, "portraits/NormalHero", 79, 70, 82);
        Text(batch, "Ember", 146, 50, new Vector2(0, 0.5f), TextStyle.Button with { Size = 30 });
        Slice(batch, "ui-kit/bar.trough", 144, 72, 192, 30);
        // The bar lies 5 inside its trough on every side; 0.62 of its 182 width fills about 113.
        Fill(batch, "ui-kit/bar.level", 149, 77, 182, 20, 0.62f);
        Picture(batch, "ui-kit-4/level", 126, 104, 44);
        Text(batch, "12", 126, 104, new Vector2(0.5f), TextStyle.Number with { Size = 22 });
        Slice(batch, "ui-kit/pill", 24, 132, 176, 50);
        Picture(batch, "icons/gold", 44, 157, 58);
        Text(batch, "1,240", 180, 157, new Vector2(1, 0.5f), TextStyle.Label with { Size = 28 });
    }

    private void DrawBoss(Batch batch)
    {
        Text(batch, "ELDERKNOT", 960, 42, new Vector2(0.5f), TextStyle.Title with { Size = 38 });
        Slice(batch, "ui-kit/bar.trough", 620, 72, 680, 42);
        Fill(batch, "ui-kit/bar.health", 625, 77, 670, 32, 0.64f);
        Picture(batch, "ui-kit-4/boss.mask", 600, 93, 74);
        Text(batch, "6,420", 960, 94, new Vector2(0.5f), TextStyle.Number with { Size = 26 });
    }

    private void DrawRoad(Batch batch)
    {
        Text(batch, "STAGE 1-10", 1700, 54, new Vector2(1, 0.5f), TextStyle.Button with { Size = 34 });

        // Four plain stages and the boss as the fifth, 40 apart, with centres from 1536 to 1696.
        for (int i = 0; i < 5; i++)
            Picture(batch, i < 4 ? "ui-kit-4/stage.on" : "ui-kit-4/stage.boss", 1536 + i * 40, 95, 34);

        Slice(batch, "ui-kit/button.violet", 1800, 24, 92, 92);
        Picture(batch, "features-2/pause", 1846, 65, 58);
    }

    private void DrawControls(Batch batch)
    {
        Picture(batch, "ui-kit-3/stick.ring", 230, 870, 256);
        Picture(batch, "ui-kit-3/stick.knob", 284, 860, 120);
        Picture(batch, "ui-kit-3/round.jump", 1776, 752, 132);
        Picture(batch, "ui-kit-3/round.violet", 1622, 836, 132);
        Picture(batch, "icons/skill.ward", 1622, 834, 80);
        Picture(batch, "ui-kit-3/round.primary", 1776, 924, 188);
        Picture(batch, "icons/skill.ember", 1776, 922, 116);
        Picture(batch, "ui-kit-3/round.secondary", 1600, 984, 132);
        Picture(batch, "icons/skill.dash", 1600, 982, 80);
        Sprite wait = Sprites.Get("ui-kit-3/round.wait");
        // Filled wants a box, not a centre, so half of 132 is taken off 1600 and 984 to cover the
        // round button. It is drawn after the icon to lie over it, and the number comes after
        // both.
        batch.Filled(wait, Matrix3x2.Identity, Box(1600 - 66, 984 - 66, 132, 132), 0.62f, FillWay.Clockwise, Color.White);
        Text(batch, "4", 1600, 984, new Vector2(0.5f), TextStyle.Title with { Size = 50 });
    }

    /// <summary>In design pixels from the top left.</summary>
    private static Bounds Box(float x, float y, float width, float height) =>
        new(new Vector2(x - 960, 540 - y - height), new Vector2(x - 960 + width, 540 - y));

    /// <summary>
    /// A plate at 24, 24 with 330 by 92 runs from (-936, 424) to (-606, 516) once Box has turned y
    /// over.
    /// </summary>
    private static void Slice(Batch batch, string name, float x, float y, float width, float height) =>
        batch.NineSlice(Sprites.Get(name), Matrix3x2.Identity, Box(x, y, width, height), Color.White);

    private static void Fill(Batch batch, string name, float x, float y, float width, float height, float amount) =>
        batch.Filled(Sprites.Get(name), Matrix3x2.Identity, Box(x, y, width, height), amount, FillWay.Right, Color.White);

    /// <summary>
    /// Here x and y are the middle, unlike in Slice and Fill. The width follows from the sprite's
    /// proportions: 200 by 100 at height 50 gives 100 by 50.
    /// </summary>
    private static void Picture(Batch batch, string name, float x, float y, float height)
    {
        Sprite sprite = Sprites.Get(name);
        Vector2 size = sprite.BoxSize * (height / sprite.BoxSize.Y);
        batch.Image(sprite, Matrix3x2.Identity, Box(x - size.X / 2, y - size.Y / 2, size.X, size.Y), Color.White);
    }

    private void Text(Batch batch, string text, float x, float y, Vector2 align, TextStyle style)
    {
        if (!texts.TryGetValue(text, out TextLayout? layout))
        {
            texts[text] = layout = new TextLayout(style) { Align = align };
            layout.Set(text);
        }

        batch.Text(layout, Matrix3x2.CreateTranslation(x - 960, 540 - y));
    }
}
