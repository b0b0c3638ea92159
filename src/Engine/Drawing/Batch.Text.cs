/*
 * Turns a laid-out text into one textured quad per visible letter, in the vertex buffer shared
 * with the other drawing methods. The public overloads end in one method that first brings the
 * letters' cells up to date and then runs up to three passes over them: a lowered outline, the
 * outline, and the fill. The cells must be found before the first pass, because each pass only
 * reads them. Without a device there is no letter page, and nothing is drawn.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

public sealed partial class Batch
{
    private readonly LetterPage? letterPage = device is null ? null : new LetterPage(device);

    /// <summary>Draws a text at the matrix' origin.</summary>
    public void Text(TextLayout layout, in Matrix3x2 matrix) => Text(layout, matrix, default, Color.White);

    /// <summary>Draws a text in an area, aligned as its layout says.</summary>
    public void Text(TextLayout layout, in Matrix3x2 matrix, Bounds area, Color tint)
    {
        Vector2 size = layout.Size * state.ArtUnit;

        if (letterPage is null || layout.Letters.IsEmpty || tint.A == 0)
            return;

        TextStyle style = layout.Style;
        float unit = style.Size * layout.Scale * state.ArtUnit;
        Matrix3x2 full = matrix * state.View;

        // Being the left factor, the turn applies in local space before the matrix, in degrees
        // around the area's centre; with y up, positive is counterclockwise.
        if (style.Turn != 0)
            full = Matrix3x2.CreateRotation(style.Turn * MathF.PI / 180, area.Centre) * full;

        FindCells(layout, letterPage);

        // All outlines come first, as they would cover neighbouring letters.
        if (style.Outline > 0)
        {
            float reach = style.Outline * LetterPicture.SIZE / (2 * LetterPicture.MARGIN);
            uint ink = Bits(style.OutlineColor.Faded(tint.A / 255f));
            Look look = new(ink, ink, Paint.LETTER | Paint.Rim(reach) | state.Common);

            // The shift is in the same units as the letter positions, before scaling by unit, so
            // it grows with the text size.
            if (style.Base > 0)
                Letters(layout, full, area, size, unit, new Vector2(0, -style.Base), look, null);

            Letters(layout, full, area, size, unit, Vector2.Zero, look, null);
        }

        Look fill = new(Bits(style.Color.Times(tint)), 0, Paint.LETTER | state.Common);
        Letters(layout, full, area, size, unit, Vector2.Zero, fill, tint);
    }

    private void FindCells(TextLayout layout, LetterPage page)
    {
        // Repeats once if the letter page was cleared meanwhile.
        for (int i = 0; i < 2 && layout.CellVersion != (layout.Version, page.Version); i++)
        {
            // Stored before the search, so that a page version that changes during it no longer
            // matches and causes the second pass.
            layout.CellVersion = (layout.Version, page.Version);

            foreach (ref PlacedLetter letter in layout.Letters)
                letter.Cell = letter.Letter > ' ' ? page.Find(layout.Font, letter.Letter, Flush) : null;
        }
    }

    /// <param name="tint">Multiplied with the colours of single letters. Null when all have the colour of the style.</param>
    private void Letters(
        TextLayout layout, in Matrix3x2 full, Bounds area, Vector2 size, float unit, Vector2 shift, in Look look, Color? tint)
    {
        Vector2 right = new Vector2(full.M11, full.M12) * unit;
        Vector2 up = new Vector2(full.M21, full.M22) * unit;
        Vector2 align = layout.Align;
        float lineHeight = layout.Style.LineHeight;
        // The top edge of the text block: with a bottom of 0, an area height of 100, a text height
        // of 20 and an alignment of 0.5, it is 80 * 0.5 + 20 = 60.
        float top = area.Bottom + (area.Size.Y - size.Y) * align.Y + size.Y;
        // Centres capital letters vertically in their line.
        float baseline = top / unit - (lineHeight + layout.Font.CapHeight) / 2 + shift.Y;
        Span<PlacedLetter> letters = layout.Letters;

        foreach (TextLine line in layout.Lines)
        {
            // Each line is aligned by its own width, so 0 starts at the left edge and 1 ends at
            // the right.
            float start = (area.Left + area.Size.X * align.X) / unit - line.Width * align.X + shift.X;

            for (int i = line.Start; i < line.End; i++)
            {
                ref readonly PlacedLetter letter = ref letters[i];

                if (letter.Cell is not { IsEmpty: false } cell)
                    continue;

                Vector2 place = new Vector2(start + letter.X, baseline) + cell.Corner;
                Vector2 corner = full.Translation + right * place.X + up * place.Y;
                Vector2 across = right * cell.Size.X;
                Vector2 down = up * -cell.Size.Y;
                // Outline passes have a null tint, so letters with their own colour still get the
                // outline's.
                uint fill = tint is { } color && letter.Color is { } own ? Bits(own.Times(color)) : look.Fill;

                // Must come after the skip above, since it reserves four vertices that have to be
                // written.
                ref Vertex vertex = ref Take();
                vertex = new Vertex(corner, cell.TopLeft, fill, look.Edge, look.Mode);
                Unsafe.Add(ref vertex, 1) = new Vertex(corner + across, cell.TopRight, fill, look.Edge, look.Mode);
                Unsafe.Add(ref vertex, 2) = new Vertex(corner + across + down, cell.BottomRight, fill, look.Edge, look.Mode);
                Unsafe.Add(ref vertex, 3) = new Vertex(corner + down, cell.BottomLeft, fill, look.Edge, look.Mode);
            }

            baseline -= lineHeight;
        }
    }
}
