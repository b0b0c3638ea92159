using Engine;

namespace Content.Sound;

/// <summary>A finished sound as players hear it.</summary>
/// <param name="Recipe">What it was made from.</param>
/// <param name="Entry">What the game knows of it.</param>
/// <param name="Loudness">In LUFS.</param>
/// <param name="Peak">In decibels below the loudest that can be stored.</param>
/// <param name="Seam">How much it clicks where a loop begins anew; 1 is nothing.</param>
/// <param name="Lost">By how many decibels the small speakers of a laptop make it softer, as they play no depths.</param>
internal sealed record SoundMeasure(Recipe Recipe, SoundEntry Entry, float Loudness, float Peak, float Seam, float Lost)
{
    private const float SmallSpeaker = 300;
    private const float MostLost = 7;
    private const float HighestPeak = -1;
    private const float Click = 2;

    public bool IsInLine =>
        Math.Abs(Loudness - Recipe.Loudness) <= Recipe.Tolerance && Peak < HighestPeak && Seam < Click && Lost < MostLost;

    /// <summary>All sounds that the build has made, by kind.</summary>
    public static SoundMeasure[] All(Workspace workspace, IReadOnlyCollection<Recipe> recipes)
    {
        Dictionary<string, Recipe> named = recipes.ToDictionary(static recipe => recipe.Name);

        return [.. SoundIndex.Read(workspace.Output)
            .Where(entry => named.ContainsKey(entry.Name))
            .AsParallel().AsOrdered()
            .Select(entry => Take(named[entry.Name], entry, workspace.Output))
            .OrderBy(static sound => sound.Entry.Kind, StringComparer.Ordinal)];
    }

    private static SoundMeasure Take(Recipe recipe, SoundEntry entry, string folder)
    {
        float[][] channels = [.. SampleFile.Read(entry.File(folder), entry.Channels, entry.Length)
            .Select(static channel => Array.ConvertAll(channel, static sample => sample / 32768f))];

        float loudness = recipe.Measure(channels);

        return new SoundMeasure(
            recipe,
            entry,
            loudness,
            Numbers.Decibels(channels.Max(static channel => LoudnessMeter.Peak(channel))),
            entry.Loops ? channels.Max(JumpAtSeam) : 0,
            loudness - recipe.Measure([.. channels.Select(WithoutDepths)]));
    }

    private static float[] WithoutDepths(float[] channel)
    {
        StateFilter first = new(), second = new();
        first.Tune(SmallSpeaker, 0.7f);
        second.Tune(SmallSpeaker, 0.7f);

        return Array.ConvertAll(channel, sample =>
        {
            first.Step(sample);
            second.Step(first.High);
            return second.High;
        });
    }

    /// <summary>The jump from the last sample to the first, against the largest ones near by: 1 is no click.</summary>
    private static float JumpAtSeam(float[] channel)
    {
        float usual = 0.001f;

        for (int i = 1; i < Math.Min(channel.Length, 2000); i++)
            usual = MathF.Max(usual, MathF.Max(MathF.Abs(channel[i] - channel[i - 1]), MathF.Abs(channel[^i] - channel[^(i + 1)])));

        return MathF.Abs(channel[0] - channel[^1]) / usual;
    }
}
