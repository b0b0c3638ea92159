using System.Numerics;

namespace Engine;

/// <summary>A graphics card. Without one, everything is calculated but nothing is drawn.</summary>
public interface IGraphicsDevice
{
    /// <summary>The size of the window in real pixels.</summary>
    Vector2 Size { get; }

    /// <summary>Uploads a page in advance. Pages that are not uploaded yet are loaded when they are drawn.</summary>
    void Load(AtlasPage page);

    void Unload(AtlasPage page);

    /// <summary>
    /// Writes distance fields to the texture of letters, a square of <see cref="LetterPage.SIZE"/> with one byte
    /// per pixel.
    /// </summary>
    void WriteLetters(int x, int y, int width, int height, ReadOnlySpan<byte> pixels);

    /// <summary>Draws quads of four vertices each.</summary>
    /// <param name="vertices">At most four times <see cref="Batch.QUADS"/>.</param>
    /// <param name="pages">The pages that the vertices refer to by index.</param>
    /// <param name="clips">
    /// Rotated clip rectangles, two vectors each: cosine, sine, half size; centre, index of the enclosing clip.
    /// </param>
    void Draw(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<AtlasPage?> pages, ReadOnlySpan<Vector4> clips);
}
