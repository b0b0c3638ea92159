/*
 * Draws a sample of lines, rings, pies, glows, nested clips, fills and ribbons in one graphic, to
 * check them by eye. The time gathered while animating drives the wave, the turning window and the
 * fill amount. Later calls paint over earlier ones, so the background gradient comes first and the
 * vignette last. The wave's points are computed once per drawing and used again by the ribbon.
 */
using System.Numerics;
using Engine;

namespace Viewer;

/// <summary>Everything that a batch can draw besides figures.</summary>
internal sealed class ShapesPage : Page
{
    public override string Address => "Shapes";
    public override string Shows => "lines, discs, fills, ribbons and turned clips";

    public override void Build(SceneObject root, string address) => root.Add(new SceneObject { Components = [new Shapes()] });

    private sealed class Shapes : ViewGraphic
    {
        private static readonly Color Ink = TextStyle.Ink;
        private static readonly Color Teal = Color.Hex("2FC6B4");
        private static readonly Color Gold = Color.Hex("FFB627");

        /// <summary>
        /// Kept between frames and refilled in place, which saves a new array for each drawing.
        /// </summary>
        private readonly Vector2[] wave = new Vector2[40];
        private readonly TextLayout text = new(TextStyle.Title);
        private float time;

        protected override void OnAnimate(float delta) => time += delta;

        public override void Draw(Batch batch)
        {
            Matrix3x2 none = Matrix3x2.Identity;
            batch.Gradient(none, Camera.Main.DrawnArea, Color.Hex("2E7C8C"), Color.Hex("C5DDA6"));

            // The 40 points run from x = -9 to x = -1.2. A step of 0.4 radians per point makes one
            // wave about 16 points long.
            for (int i = 0; i < wave.Length; i++)
                wave[i] = new Vector2(-9 + i * 0.2f, 4 + MathF.Sin(i * 0.4f + time * 4) * 0.6f);

            batch.Line(none, wave, 0.12f, Color.White, Color.Hex("FF2E5F"));
            batch.Line(none, [new(0, 4.8f), new(2, 3.3f), new(2.5f, 4.8f), new(4, 3.3f)], 0.25f, Ink);
            batch.Line(none, [new(5, 4), new(9, 4.2f)], 0.5f, Color.White, Color.Hex("3DE7FF"), 0.5f, isGlow: true);

            for (int i = 0; i < 6; i++)
            {
                Matrix3x2 at = Matrix3x2.CreateTranslation(-8 + i * 1.7f, 1.5f);
                Bounds disc = Bounds.Around(Vector2.Zero, new Vector2(1.4f));
                batch.Ring(at, disc, Color.Hex("221A43"), Teal, 0.2f);
                // The share grows evenly from 0.1 for the first pie to 1 for the sixth: i = 2
                // gives 2 / 5 * 0.9 + 0.1 = 0.46.
                batch.Pie(at, Bounds.Around(Vector2.Zero, new Vector2(1.1f)), i / 5f * 0.9f + 0.1f, Gold);
            }

            batch.Ellipse(none, Bounds.Around(new(4, 1.5f), new(2, 0.4f)), Color.Hex("14213A").WithAlpha(0.45f));
            batch.Ellipse(none, Bounds.Around(new(7, 1.5f), new(3, 3)), Color.Hex("FFE9A0"), Color.Hex("FFB84A").WithAlpha(0), isGlow: true);

            // A turned window with a turned window in it.
            Matrix3x2 turned = Matrix3x2.CreateRotation(0.4f + MathF.Sin(time) * 0.2f) * Matrix3x2.CreateTranslation(-6, -2.5f);

            using (batch.Clip(turned, Bounds.Around(Vector2.Zero, new(4, 2))))
            {
                // The rectangle covers the whole visible area, so the edges that are seen come
                // from the clip alone.
                batch.Rectangle(none, Camera.Main.DrawnArea, Color.Hex("322A5E"));

                // The inner window has the same centre but a fixed angle of its own, so its
                // content shows only where both windows overlap. Leaving the using blocks ends the
                // clips from the inside out.
                using (batch.Clip(Matrix3x2.CreateRotation(-0.5f) * Matrix3x2.CreateTranslation(-6, -2.5f), Bounds.Around(Vector2.Zero, new(3, 2))))
                {
                    batch.Rectangle(none, Camera.Main.DrawnArea, Color.Hex("6A5AAE"));
                    text.Set("Clipped text");
                    batch.Text(text, turned);
                }
            }

            Fills(batch);
            batch.Vignette(none, Camera.Main.DrawnArea, Color.Hex("14213A").WithAlpha(0.62f));
        }

        private void Fills(Batch batch)
        {
            Sprite icon = Sprites.Get("icons/gold");
            Sprite panel = Sprites.Get("ui-kit/panel");
            // Runs from 0 to just below 1 in three seconds and starts again: at 4 seconds it is a
            // third.
            float amount = time / 3 % 1;

            foreach (FillWay way in Enum.GetValues<FillWay>())
            {
                // The number of the way is its column, 1.5 units apart.
                Matrix3x2 at = Matrix3x2.CreateTranslation(-2 + (int)way * 1.5f, -1.5f);
                batch.Filled(icon, at, Bounds.Around(Vector2.Zero, new(1.28f)), amount, way, Color.White);
            }

            batch.NineSlice(panel, Matrix3x2.CreateTranslation(2.5f, -3.8f), Bounds.Around(Vector2.Zero, new(6, 2)), Color.White);
            // Uses the first 20 wave points, so the wave must be filled before this is called. The
            // matrix moves them from the top left to the lower right.
            batch.Ribbon(icon, Matrix3x2.CreateTranslation(6, -6), wave.AsSpan(0, 20), 0.4f, Color.White, Color.Clear, 0.4f);
        }
    }
}
