/*
 * Checks the order in which graphics are drawn, when they count as visible, and which area the
 * camera shows. Each test creates its Host first, because Add puts objects into Scenes.Current and
 * Widener uses Camera.Main. Most expected numbers follow from a view 20 units wide in a window of
 * 1920 by 1080, which makes it 11.25 high.
 */
using System.Numerics;

namespace Engine.Tests;

public class GraphicTests
{
    [Fact]
    public void Graphics_are_drawn_by_layer_then_order_then_age()
    {
        using Host host = new();
        Dot a = Add(0, layer: 5, order: 1);
        Dot b = Add(0, layer: 5, order: -3);
        Dot c = Add(0, layer: -2, order: 9);
        Dot d = Add(0, layer: 5, order: 1);
        // The layer decides first, then the order; a and d tie in both and keep the sequence in
        // which they were added.
        Assert.Equal([c, b, a, d], host.Renderer.Graphics);

        c.DrawLayer = 6;
        b.Object.SetActive(false);
        // No frame has run since the changes, so the list must be up to date whenever it is read.
        Assert.Equal([a, d, c], host.Renderer.Graphics);
    }

    [Fact]
    public void Graphic_raises_events_when_it_enters_and_leaves_the_view()
    {
        using Host host = new();
        List<string> heard = [];
        Dot dot = Add(-12, 0, 0);
        dot.BecameVisible += () => heard.Add("seen");
        dot.BecameInvisible += () => dot.Object.SetActive(false);

        // The dot visits whole numbers, so 10.5 separates 10, still seen, from 11. There it turns
        // invisible, its listener disables it, and the last move leaves it at 12 after 24 of the
        // 30 frames.
        for (int i = 0; i < 30 && dot.Object.IsActive; i++)
        {
            host.Frame();
            Assert.Equal(dot.IsVisible, MathF.Abs(dot.Position.X) <= 10.5f && dot.Object.IsActive);
            dot.Position += Vector2.UnitX;
        }

        Assert.Equal(["seen"], heard);
        Assert.Equal(12, dot.Position.X, 0.001f);
    }

    /// <summary>
    /// Half the height is 10 * 9/16 = 5.625 for 16 by 9 and also for the flatter window, so 5.7 is
    /// still touched and 7 is not. At 4 by 3 it grows to 7.5.
    /// </summary>
    [Theory]
    [InlineData(1920, 1080, 5.7f, true)]
    [InlineData(1920, 1080, 7f, false)]
    [InlineData(2560, 1080, 5.7f, true)]    // a flat window cuts the picture, not the flight of a shot
    [InlineData(1440, 1080, 7f, true)]
    public void Visible_area_depends_on_the_window_but_is_at_least_16_by_9(int width, int height, float y, bool isSeen)
    {
        using Host host = new();
        host.Window.Resize(new Vector2(width, height));

        Assert.Equal(isSeen, host.Camera.Sees(Bounds.Around(new(0, y), new(0.4f))));
    }

    [Fact]
    public void Camera_limits_clamp_the_view_but_not_the_position()
    {
        using Host host = new();
        Camera camera = host.Camera;
        camera.Limits = new Bounds(new(-15, -3), new(15, 20));
        camera.Teleport(new Vector2(40, 3));

        Assert.Equal(40, camera.Position.X);
        // The view ends at the limit of 15, so its centre is 15 - 10 = 5. In y the centre may lie
        // between 2.625 and 14.375, so 3 stays as it is.
        Assert.Equal(15, camera.DrawnArea.Right, 0.001f);
        Assert.Equal(new Vector2(5, 3), camera.FromWindow(new(960, 540)));

        Vector2 place = new(7.5f, 1.25f);
        Assert.Equal(place, Round(camera.FromWindow(camera.ToWindow(place))));
    }

    [Fact]
    public void Camera_limits_and_width_that_change_in_fixed_steps_are_drawn_evenly_between_them()
    {
        using Host host = new();
        Camera camera = host.Camera;
        // Far above the limits, so the upper edge of the view is always the upper limit and shows
        // how that one moves.
        camera.Teleport(new Vector2(0, 1000));
        camera.Add(new Widener());
        host.Run(0.1);

        Vector2[] corners = [.. Enumerable.Range(0, 12).Select(_ =>
        {
            host.Frame(0.005);
            return camera.DrawnArea.Max;
        })];
        // A frame of 0.005 is a quarter of a fixed step, so the 0.4 and 0.8 that Widener adds in a
        // step appear as 0.1 and 0.2.
        Assert.All(corners.Zip(corners.Skip(1)), static pair => Assert.Equal(new Vector2(0.1f, 0.2f), Round(pair.Second - pair.First)));

        // Set outside a fixed step, the width applies at once, with no transition.
        camera.ViewHalfWidth = 30;
        Assert.Equal(60, camera.DrawnArea.Size.X);
    }

    [Fact]
    public void Camera_shake_ends_at_the_original_position()
    {
        using Host host = new();
        Camera camera = host.Camera;
        Bounds rest = camera.DrawnArea;
        camera.Shake(0.5f, 0.4f);
        host.Frame();

        Assert.NotEqual(rest, camera.DrawnArea);
        // Only the drawn area shakes; Area stays at rest throughout.
        Assert.Equal(rest, camera.Area);

        host.Run(0.5);
        Assert.Equal(rest, camera.DrawnArea);
    }

    private static Vector2 Round(Vector2 value) => new(MathF.Round(value.X, 3), MathF.Round(value.Y, 3));

    private static Dot Add(float x, int layer, int order)
    {
        Dot dot = new() { DrawLayer = layer, Order = order };
        Scenes.Current.Add(new SceneObject { LocalPosition = new Vector2(x, 0), Components = [dot] });
        return dot;
    }

    private sealed class Dot : Graphic
    {
        public override Bounds Bounds => BoundsOf(Bounds.Around(Vector2.Zero, Vector2.One));

        public override void Draw(Batch batch)
        {
        }
    }

    private sealed class Widener : Component
    {
        private float top = 20;

        protected override void OnFixedUpdate(float step)
        {
            top += 0.8f;
            Camera.Main.Limits = new Bounds(new(-100, -3), new(100, top));
            Camera.Main.ViewHalfWidth += 0.4f;
        }
    }
}
