using System.Collections.Concurrent;
using System.Numerics;

namespace Engine;

/// <summary>A letter as distances from its edge, which stays sharp at any size and carries its outline with it.</summary>
/// <param name="Pixels">128 on the edge, more inside.</param>
/// <param name="Width">In pixels.</param>
/// <param name="Height">In pixels.</param>
/// <param name="Corner">The top left from the start of the letter on its line, y up, in parts of the text's size.</param>
internal sealed record LetterPicture(byte[] Pixels, int Width, int Height, Vector2 Corner)
{
    /// <summary>The text size in pixels at which letters are painted.</summary>
    public const int SIZE = 64;

    /// <summary>Pixels around the letter, the widest outline.</summary>
    public const int MARGIN = 10;

    public static readonly LetterPicture Empty = new([], 0, 0, default);

    private static readonly ConcurrentDictionary<(Font, int), Lazy<LetterPicture>> Painted = new();

    /// <summary>Paints a letter, or waits for who already does.</summary>
    public static LetterPicture Get(Font font, int letter) =>
        Painted.GetOrAdd((font, letter), static key => new Lazy<LetterPicture>(() => key.Item1.Paint(key.Item2))).Value;

    /// <summary>Paints letters beside the frame, so that no text has to wait for them.</summary>
    public static Task Prepare(string letters) => Task.Run(() =>
        Parallel.ForEach(letters.Distinct().Where(letter => letter > ' '), static letter =>
        {
            foreach (Font font in (ReadOnlySpan<Font>)[Font.Display, Font.Body, Font.Small])
            {
                if (font.Has(letter))
                    Get(font, letter);
            }
        }));
}
