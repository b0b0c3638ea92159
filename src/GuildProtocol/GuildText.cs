using System.Globalization;
using System.Text;

namespace GuildProtocol;

/// <summary>What a name may contain.</summary>
public static class GuildText
{
    /// <summary>Marks that are drawn as nothing although they count as letters or symbols.</summary>
    private static readonly (int First, int Last)[] Blanks =
        [(0x034F, 0x034F), (0x115F, 0x1160), (0x17B4, 0x17B5), (0x180B, 0x180F), (0x2800, 0x2800), (0x3164, 0x3164), (0xFE00, 0xFE0F), (0xFFA0, 0xFFA0), (0xE0000, 0xE0FFF)];

    /// <summary>
    /// False for marks that are invisible or change the direction of writing. With them, two names could look the same.
    /// </summary>
    public static bool IsVisible(Rune letter) => !Array.Exists(Blanks, range => letter.Value >= range.First && letter.Value <= range.Last)
        && Rune.GetUnicodeCategory(letter) is not (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator
            or UnicodeCategory.PrivateUse or UnicodeCategory.OtherNotAssigned);
}
