using System.Numerics;

namespace Engine;

/// <summary>The texture with all letters. Each letter is added when it is first needed.</summary>
public sealed class LetterPage
{
    public const int SIZE = 2048;

    private readonly IGraphicsDevice device;
    private readonly Dictionary<(Font, int), Cell> cells = [];
    private int left;
    private int top;
    private int rowHeight;

    internal LetterPage(IGraphicsDevice device) => this.device = device;

    /// <summary>Replaced when the page was full and has been cleared, which invalidates all cells. No other page has the same.</summary>
    internal object Version { get; private set; } = new();

    /// <param name="font">The letter's font.</param>
    /// <param name="letter">The letter.</param>
    /// <param name="beforeClear">Called before the page is cleared, so that pending quads are drawn with the old content.</param>
    internal Cell Find(Font font, int letter, Action beforeClear)
    {
        if (!cells.TryGetValue((font, letter), out Cell? cell))
        {
            cell = Place(LetterPicture.Get(font, letter), beforeClear);
            cells.Add((font, letter), cell);
        }

        return cell;
    }

    private Cell Place(LetterPicture picture, Action beforeClear)
    {
        if (left + picture.Width > SIZE)
        {
            left = 0;
            top += rowHeight;
            rowHeight = 0;
        }

        if (top + picture.Height > SIZE)
        {
            beforeClear();
            cells.Clear();
            left = top = rowHeight = 0;
            Version = new object();
        }

        if (picture.Width > 0)
            device.WriteLetters(left, top, picture.Width, picture.Height, picture.Pixels.Span);

        Cell cell = new(picture, left, top);
        left += picture.Width;
        rowHeight = Math.Max(rowHeight, picture.Height);
        return cell;
    }

    /// <summary>The position of a letter on the page and relative to its line.</summary>
    internal sealed class Cell(LetterPicture picture, int x, int y)
    {
        public readonly Vector2 Corner = picture.Corner;
        public readonly Vector2 Size = new Vector2(picture.Width, picture.Height) / LetterPicture.SIZE;
        public readonly uint TopLeft = TexCoord(x, y);
        public readonly uint TopRight = TexCoord(x + picture.Width, y);
        public readonly uint BottomRight = TexCoord(x + picture.Width, y + picture.Height);
        public readonly uint BottomLeft = TexCoord(x, y + picture.Height);

        public bool IsEmpty => Size.X == 0;

        private static uint TexCoord(int x, int y) => (uint)(x * 65535 / SIZE) | (uint)(y * 65535 / SIZE) << 16;
    }
}
