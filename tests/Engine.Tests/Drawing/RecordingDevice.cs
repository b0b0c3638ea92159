/*
 * Stands between Batch and the tests as a graphics device that keeps its input instead of drawing.
 * Vertices of all calls run on in one list, so CallSizes, counted in quads of four vertices, tells
 * where a call begins, while Clips has one table for each call.
 */
using System.Numerics;

namespace Engine.Tests;

/// <summary>A graphics card that writes down what it is given.</summary>
internal sealed class RecordingDevice : IGraphicsDevice
{
    public List<Vertex> Vertices { get; } = [];
    public List<int> CallSizes { get; } = [];
    public List<Vector4[]> Clips { get; } = [];
    public int Letters { get; private set; }

    public Vector2 Size => new(1920, 1080);

    public void Load(AtlasPage page)
    {
    }

    public void Unload(AtlasPage page)
    {
    }

    public void WriteLetters(int x, int y, int width, int height, ReadOnlySpan<byte> pixels) => Letters++;

    public void Draw(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<AtlasPage?> pages, ReadOnlySpan<Vector4> clips)
    {
        // Spans cannot be kept after the call, so their contents are copied.
        Vertices.AddRange(vertices);
        CallSizes.Add(vertices.Length / 4);
        Clips.Add(clips.ToArray());
    }

    /// <summary>The box around all that was drawn, in pixels.</summary>
    public Bounds Covered => new(
        new Vector2(Vertices.Min(vertex => vertex.At.X), Vertices.Min(vertex => vertex.At.Y)),
        new Vector2(Vertices.Max(vertex => vertex.At.X), Vertices.Max(vertex => vertex.At.Y)));
}
