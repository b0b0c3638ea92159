using System.Numerics;
using Game.Visuals;

namespace Game.Tests;

public sealed class WeatherTests
{
    [Theory]
    [InlineData(EWeather.Rain)]
    [InlineData(EWeather.Snow)]
    [InlineData(EWeather.Leaves)]
    public void Weather_fills_a_narrow_and_high_window(EWeather weather)
    {
        using Arena arena = new();
        arena.Host.Window.Resize(new Vector2(960, 1080));
        Scenes.Current.Add(new SceneObject("Weather") { Components = [new WeatherGraphic(weather)] });
        arena.Host.Run(0.1);
        Heights drawn = new();
        arena.Host.Renderer.Draw(new Batch(drawn));

        Assert.InRange(drawn.Top, float.MinValue, 50);
        Assert.InRange(drawn.Bottom, 1030, float.MaxValue);
    }

    /// <summary>A graphics card that notes the highest and the lowest pixel.</summary>
    private sealed class Heights : IGraphicsDevice
    {
        public float Top { get; private set; } = float.MaxValue;
        public float Bottom { get; private set; } = float.MinValue;
        public Vector2 Size => new(960, 1080);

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
                (Top, Bottom) = (MathF.Min(Top, vertex.At.Y), MathF.Max(Bottom, vertex.At.Y));
        }
    }
}
