using System.Text;

namespace Engine;

/// <summary>The letters of a text field with its cursor and selection.</summary>
internal sealed class EditedText
{
    private readonly List<Rune> letters = [];

    /// <summary>The end of the selection that stays when the cursor moves.</summary>
    private int anchor;

    public int Length => letters.Count;

    /// <summary>The index of the letter after the cursor.</summary>
    public int Cursor { get; private set; }

    public int Start => Math.Min(anchor, Cursor);

    public int End => Math.Max(anchor, Cursor);

    public bool HasSelection => anchor != Cursor;

    public string Selected => string.Concat(letters[Start..End]);

    public void MoveTo(int letter, bool selects)
    {
        Cursor = Math.Clamp(letter, 0, letters.Count);
        if (!selects)
            anchor = Cursor;
    }

    /// <summary>Replaces the selection, or inserts at the cursor.</summary>
    public void Insert(IReadOnlyCollection<Rune> added)
    {
        int start = Start;
        letters.RemoveRange(start, End - start);
        letters.InsertRange(start, added);
        MoveTo(start + added.Count, selects: false);
    }

    /// <summary>Replaces everything.</summary>
    public void Set(IReadOnlyCollection<Rune> all)
    {
        letters.Clear();
        letters.AddRange(all);
        MoveTo(Cursor, selects: false);
    }

    /// <summary>The text with another one in place of the selection.</summary>
    public string With(string inserted) => $"{string.Concat(letters[..Start])}{inserted}{string.Concat(letters[End..])}";

    public override string ToString() => string.Concat(letters);
}
