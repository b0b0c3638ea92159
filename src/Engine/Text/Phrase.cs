using System.Globalization;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// A text that is only looked at, so that <c>Text = () => $"{gold} / {price}"</c> can be asked in every frame without
/// leaving garbage. It is valid until some more phrases are made: read it at once and keep it nowhere.
/// </summary>
[InterpolatedStringHandler]
public struct Phrase
{
    private readonly PhraseBuffer? buffer;
    private readonly string? text;
    private int length;

    public Phrase(int literalLength, int formattedCount)
    {
        buffer = PhraseBuffer.Next();
        buffer.Reserve(0, literalLength + formattedCount * 8);
    }

    private Phrase(string? text) => this.text = text;

    public readonly ReadOnlySpan<char> Letters => buffer is null ? text : buffer.Letters.AsSpan(0, length);

    public static implicit operator Phrase(string? text) => new(text);

    public void AppendLiteral(string part) => AppendFormatted(part.AsSpan());

    public void AppendFormatted(string? part) => AppendFormatted(part.AsSpan());

    public void AppendFormatted(Phrase part) => AppendFormatted(part.Letters);

    public void AppendFormatted(ReadOnlySpan<char> part)
    {
        buffer!.Reserve(length, part.Length);
        part.CopyTo(buffer.Letters.AsSpan(length));
        length += part.Length;
    }

    public void AppendFormatted<T>(T value) => AppendFormatted(value, null);

    public void AppendFormatted<T>(T value, string? format)
    {
        if (value is not ISpanFormattable)
        {
            AppendFormatted(value is IFormattable other ? other.ToString(format, CultureInfo.InvariantCulture) : value?.ToString());
            return;
        }

        int written;

        // Cast in the call itself, which keeps numbers out of boxes.
        while (!((ISpanFormattable)value).TryFormat(buffer!.Letters.AsSpan(length), out written, format, CultureInfo.InvariantCulture))
            buffer.Reserve(length, buffer.Letters.Length);

        length += written;
    }

    public override readonly string ToString() => Letters.ToString();
}
