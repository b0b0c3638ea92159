/*
 * Packs samples into 64-bit words through SampleCoder, and back. Word i of a channel lies at i *
 * channels + channel. There is no header, so readers must pass the channel count and length that
 * were written. Read decodes everything, while ReadWords leaves the words encoded.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Reads and writes sample files, which consist only of encoded words for each channel in turn.</summary>
public static class SampleFile
{
    public static void Write(string file, short[][] channels)
    {
        // The first channel sets the word count, so the others must have its length.
        int count = Words(channels[0].Length);
        ulong[] words = new ulong[count * channels.Length];

        // Channels can run in parallel as each has its own coder and indexes; within one, order
        // matters because the coder adapts.
        Parallel.For(0, channels.Length, channel =>
        {
            SampleCoder coder = SampleCoder.Start();
            ulong last = 0;

            for (int i = 0; i < count; i++)
            {
                int start = i * SampleCoder.PER_WORD;
                int end = Math.Min(start + SampleCoder.PER_WORD, channels[channel].Length);
                last = words[i * channels.Length + channel] = coder.Write(channels[channel].AsSpan(start..end), last);
            }
        });

        File.WriteAllBytes(file, MemoryMarshal.AsBytes<ulong>(words));
    }

    public static short[][] Read(string file, int channels, int length)
    {
        ulong[] words = ReadWords(file, channels, length);
        short[][] samples = new short[channels][];

        for (int channel = 0; channel < channels; channel++)
        {
            SampleCoder coder = SampleCoder.Start();
            // Whole words are decoded: 20 samples need a buffer of 30, which is then cut.
            short[] padded = new short[Words(length) * SampleCoder.PER_WORD];

            for (int i = 0; i < padded.Length; i += SampleCoder.PER_WORD)
                coder.Read(words[i / SampleCoder.PER_WORD * channels + channel], padded.AsSpan(i, SampleCoder.PER_WORD));

            samples[channel] = padded[..length];
        }

        return samples;
    }

    internal static ulong[] ReadWords(string file, int channels, int length)
    {
        ulong[] words = new ulong[Words(length) * channels];
        using FileStream stream = File.OpenRead(file);
        // A file that is too short throws EndOfStreamException, which is an IOException.
        stream.ReadExactly(MemoryMarshal.AsBytes(words.AsSpan()));
        return words;
    }

    private static int Words(int samples) => (samples + SampleCoder.PER_WORD - 1) / SampleCoder.PER_WORD;
}
