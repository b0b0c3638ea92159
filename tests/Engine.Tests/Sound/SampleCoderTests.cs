/*
 * Writes different signals to a temporary file with SampleFile, reads them back and checks both
 * the loss in decibels and the size of the file.
 */
using Engine;

namespace Tests;

public class SampleCoderTests
{
    [Theory]
    [InlineData("silence", 0)]
    [InlineData("tone", 45)]
    [InlineData("quiet tone", 25)]
    [InlineData("noise", 18)]
    [InlineData("loud square", 15)]
    public void Decoded_samples_are_close_to_the_original(string kind, float leastDecibels)
    {
        Random dice = new(1);
        // The length is a prime number, so a coder working in blocks ends on an incomplete one.
        // The fixed seed makes the noise the same in every run.
        short[] samples = [.. Enumerable.Range(0, 10_007).Select(i => (short)(kind switch
        {
            "tone" => 12000 * Math.Sin(i * 0.05),
            "quiet tone" => 60 * Math.Sin(i * 0.05),
            "noise" => dice.Next(-9000, 9000),
            "loud square" => i / 50 % 2 == 0 ? 32767 : -32768,
            _ => 0,
        }))];

        string file = Path.GetTempFileName();
        SampleFile.Write(file, [samples, samples]);
        short[][] read = SampleFile.Read(file, 2, samples.Length);
        long size = new FileInfo(file).Length;
        File.Delete(file);

        double signal = samples.Sum(static sample => (double)sample * sample);
        // Compares the second channel, while the length is checked on the first.
        double noise = samples.Zip(read[1], static (one, other) => Math.Pow(one - other, 2)).Sum();

        Assert.Equal(samples.Length, read[0].Length);
        // Silence has no ratio of signal to noise, so there the mean squared error must stay below
        // 1. The quiet tone has a mean square of 1800, and 25 dB allow an error of about 5.7.
        Assert.True(signal == 0 ? noise < samples.Length : 10 * Math.Log10(signal / noise) > leastDecibels, $"{10 * Math.Log10(signal / noise):0.0} dB");
        // Two channels of 16-bit samples take 4 bytes per sample pair; the file may use 1.2, which
        // is 30 percent.
        Assert.InRange(size, 1, samples.Length * 2 * 0.6);
    }
}
