using System.Numerics;
using Game.Battle;
using Game.Visuals;

namespace Game.Tests;

/// <summary>The scenery fills the view in windows of all shapes.</summary>
public sealed class WindowShapeTests
{
    [Theory]
    [InlineData(EWeather.Rain, 960, 1080)]
    [InlineData(EWeather.Snow, 960, 1080)]
    [InlineData(EWeather.Leaves, 2560, 720)]
    public void Weather_reaches_all_edges_of_the_widest_view(EWeather weather, int width, int height)
    {
        using Arena arena = new();
        arena.Host.Window.Resize(new Vector2(width, height));
        Camera.Main.ViewHalfWidth = MathF.Max(Camera.HALF_WIDTH, Camera.HALF_HEIGHT * Screen.Aspect);
        Scenes.Current.Add(new SceneObject("Weather") { Components = [new WeatherGraphic(weather)] });
        arena.Host.Run(0.1);
        Covered drawn = new();
        arena.Host.Renderer.Draw(new Batch(drawn));

        const float Gap = 0.06f;
        Assert.True(drawn.Min.X < width * Gap && drawn.Max.X > width * (1 - Gap), $"{drawn.Min} to {drawn.Max}");
        Assert.True(drawn.Min.Y < height * Gap && drawn.Max.Y > height * (1 - Gap), $"{drawn.Min} to {drawn.Max}");
    }

    [Fact]
    public void Ground_reaches_the_lower_edge_of_a_narrow_window()
    {
        const float Height = 2 * Camera.HALF_WIDTH * 1080 / 640;
        using Arena arena = new();

        Assert.All(MapFiles.Names, name =>
        {
            MapLayout layout = MapFiles.Get(name);
            float lowest = new TerrainPainter(layout, Color.White).Fillings().Min(stamp => stamp.Position.Y) - 0.5f;
            Assert.True(lowest <= layout.Boundary.Centre.Y - Height / 2, $"{name}: {lowest}");
        });
    }

    /// <summary>A graphics card that notes the rectangle in which something was drawn, in pixels.</summary>
    private sealed class Covered : IGraphicsDevice
    {
        public Vector2 Min { get; private set; } = new(float.MaxValue);
        public Vector2 Max { get; private set; } = new(float.MinValue);
        public Vector2 Size => Screen.Size;

        public void Load(AtlasPage page)
        {
        }

        public void Unload(AtlasPage page)
        {
        }

        public void WriteLetters(int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
        {
        }

        public void Draw(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<AtlasPage?> pages, ReadOnlySpan<Vector4> clips)
        {
            foreach (Vertex vertex in vertices)
                (Min, Max) = (Vector2.Min(Min, vertex.At), Vector2.Max(Max, vertex.At));
        }
    }
}
