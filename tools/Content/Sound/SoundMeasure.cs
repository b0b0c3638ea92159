using Engine;

namespace Content.Sound;

/// <summary>The measurements of a finished sound.</summary>
/// <param name="Recipe">The source of the sound.</param>
/// <param name="Entry">The entry in the game's list of sounds.</param>
/// <param name="Loudness">In LUFS.</param>
/// <param name="Peak">In decibels below the loudest that can be stored.</param>
/// <param name="Seam">The size of the click where a loop restarts; 1 is inaudible.</param>
/// <param name="End">The peak of the last hundredth of a second of a jingle, in decibels. A note that strayed there would knock.</param>
/// <param name="Lost">The decibels that are lost on the small speakers of a laptop, which play no low frequencies.</param>
internal sealed record SoundMeasure(Recipe Recipe, SoundEntry Entry, float Loudness, float Peak, float Seam, float End, float Lost)
{
    private const float SmallSpeaker = 300;
    private const float MostLost = 7;
    private const float HighestPeak = -1;
    private const float Click = 2;
    private const float Silence = -50;

    public bool IsInLine =>
        Math.Abs(Loudness - Recipe.Loudness) <= Recipe.Tolerance && Peak < HighestPeak && Seam < Click && End < Silence && Lost < MostLost;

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
            entry.Loops || recipe is not MusicRecipe ? -120 : Numbers.Decibels(channels.Max(static channel => channel.TakeLast(Numbers.RATE / 100).Max(MathF.Abs))),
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

    /// <summary>The difference between the last and the first sample, relative to the largest differences nearby.</summary>
    private static float JumpAtSeam(float[] channel)
    {
        float usual = 0.001f;

        for (int i = 1; i < Math.Min(channel.Length, 2000); i++)
            usual = MathF.Max(usual, MathF.Max(MathF.Abs(channel[i] - channel[i - 1]), MathF.Abs(channel[^i] - channel[^(i + 1)])));

        return MathF.Abs(channel[0] - channel[^1]) / usual;
    }
}
