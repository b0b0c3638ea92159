using System.Globalization;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// A temporary text that allocates nothing, so that <c>Text = () => $"{gold} / {price}"</c> can be evaluated every
/// frame. Its buffer is reused soon: read it at once and do not store it.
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

    private static CultureInfo Numbers => Host.IsRunning ? Host.Current.Numbers : CultureInfo.InvariantCulture;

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

    public void AppendFormatted(int value, string? format = null) => Write(value, format);

    public void AppendFormatted(long value, string? format = null) => Write(value, format);

    public void AppendFormatted(float value, string? format = null) => Write(value, format);

    public void AppendFormatted(double value, string? format = null) => Write(value, format);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void AppendFormatted<T>(T value, string? format = null)
    {
        if (value is not ISpanFormattable)
        {
            AppendFormatted(value is IFormattable other ? other.ToString(format, Numbers) : value?.ToString());
            return;
        }

        // The JIT compiler avoids boxing only if the cast is used directly, not if it is stored in a variable.
        int written;
        while (!((ISpanFormattable)value).TryFormat(buffer!.Letters.AsSpan(length), out written, format, Numbers))
            buffer.Reserve(length, buffer.Letters.Length);

        length += written;
    }

    private void Write<T>(T value, string? format) where T : ISpanFormattable
    {
        int written;

        while (!value.TryFormat(buffer!.Letters.AsSpan(length), out written, format, Numbers))
            buffer.Reserve(length, buffer.Letters.Length);

        length += written;
    }

    public override readonly string ToString() => Letters.ToString();
}
