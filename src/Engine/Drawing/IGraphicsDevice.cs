using System.Numerics;

namespace Engine;

/// <summary>The graphics card as the engine sees it. Without one, everything is computed and nothing is shown.</summary>
public interface IGraphicsDevice
{
    /// <summary>The window's real pixels.</summary>
    Vector2 Size { get; }

    /// <summary>Brings a page to the card ahead of time. Drawing with a page that is not there yet loads it at once.</summary>
    void Load(AtlasPage page);

    void Unload(AtlasPage page);

    /// <summary>Writes distance fields into the page of letters, a square of <see cref="LetterPage.SIZE"/> with one byte a pixel.</summary>
    void WriteLetters(int x, int y, int width, int height, ReadOnlySpan<byte> pixels);

    /// <summary>Draws quads of four vertices each.</summary>
    /// <param name="vertices">At most <see cref="Batch.QUADS"/> times four.</param>
    /// <param name="pages">The pages by which vertices name them.</param>
    /// <param name="clips">Turned rectangles, two vectors each: cosine, sine, half size; middle, index of the clip around it.</param>
    void Draw(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<AtlasPage?> pages, ReadOnlySpan<Vector4> clips);
}
