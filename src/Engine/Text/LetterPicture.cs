using System.Collections.Concurrent;
using System.Numerics;

namespace Engine;

/// <summary>A letter as a distance field, which is sharp at any size and also gives its outline.</summary>
/// <param name="Pixels">128 on the edge, more inside.</param>
/// <param name="Width">In pixels.</param>
/// <param name="Height">In pixels.</param>
/// <param name="Corner">The top left corner relative to the letter's start on its line, y up, relative to the text size.</param>
internal sealed record LetterPicture(ReadOnlyMemory<byte> Pixels, int Width, int Height, Vector2 Corner)
{
    /// <summary>The text size in pixels at which letters are drawn.</summary>
    public const int SIZE = 64;

    /// <summary>The space around the letter in pixels, which is also the widest outline.</summary>
    public const int MARGIN = 10;

    public static readonly LetterPicture Empty = new(default, 0, 0, default);

    private static readonly Lazy<Dictionary<(string, int), LetterPicture>> Prepared = new(() => LetterFile.Read(ContentFolder.File(LetterFile.NAME)));
    private static readonly ConcurrentDictionary<(Font, int), LetterPicture> Painted = new();

    /// <summary>Returns a prepared letter, or draws it, which takes a millisecond or two.</summary>
    public static LetterPicture Get(Font font, int letter) =>
        Prepared.Value.TryGetValue((font.Name, letter), out LetterPicture? prepared)
            ? prepared
            : Painted.GetOrAdd((font, letter), static key => key.Item1.Paint(key.Item2));
}
