using Engine;

namespace Content.Sound;

/// <summary>Measures the finished sounds as players hear them, prints a table and says what is out of line.</summary>
internal static class SoundCheck
{
    private const float PEAK = -1;
    private const float CLICK = 2;

    public static void Run(Workspace workspace, string[] arguments)
    {
        string folder = workspace.Output;
        List<Recipe> recipes = RecipeBook.Read(workspace);
        List<(string Kind, float Loudness)> measured = [];
        List<Problem> wrong = [];

        foreach (MusicRecipe music in recipes.OfType<MusicRecipe>().Where(music => arguments.Contains(music.Name)))
        {
            Console.WriteLine($"{music.Name}: {string.Join(", ", music.Balance().Select(static part => $"{part.Track} {part.Loudness:0.0}"))}");
            return;
        }

        Console.WriteLine($"{"name",-34}{"kind",-9}{"seconds",8}{"LUFS",8}{"peak",7}{"seam",7}");

        foreach (SoundEntry entry in SoundIndex.Read(folder).OrderBy(static entry => entry.Kind))
        {
            float[][] channels = [.. SampleFile.Read(entry.File(folder), entry.Channels, entry.Length)
                .Select(static channel => channel.Select(static sample => sample / 32768f).ToArray())];
            Recipe recipe = recipes.Find(recipe => recipe.Name == entry.Name)!;
            float loudness = recipe.Measure(channels);
            float peak = Numbers.Decibels(channels.Max(static channel => LoudnessMeter.Peak(channel)));
            float seam = entry.Loops ? channels.Max(Seam) : 0;

            bool isRight = Math.Abs(loudness - recipe.Loudness) <= recipe.Tolerance && peak < PEAK && seam < CLICK;

            if (!isRight)
                wrong.Add(recipe.Line.Problem($"{entry.Name} is out of line"));

            measured.Add((entry.Kind, loudness));

            Console.WriteLine($"{entry.Name,-34}{entry.Kind,-9}{(float)entry.Length / Numbers.RATE,8:0.00}{loudness,8:0.0}{peak,7:0.0}{(entry.Loops ? $"{seam:0.0}" : ""),7}{(isRight ? "" : "  WRONG")}");
        }

        foreach (MusicRecipe music in recipes.OfType<MusicRecipe>())
            foreach (string rub in music.Rubs())
                Console.WriteLine($"rubs: {rub}");

        foreach (var kind in measured.GroupBy(static sound => sound.Kind))
            Console.WriteLine($"{kind.Key}: {kind.Count()} within {kind.Max(static sound => sound.Loudness) - kind.Min(static sound => sound.Loudness):0.0} dB");

        if (wrong.Count > 0)
            throw new BrokenContentException(wrong);
    }

    /// <summary>The jump from the last sample to the first, against the usual largest jumps near by: 1 is no click.</summary>
    private static float Seam(float[] channel)
    {
        float usual = 0.001f;

        for (int i = 1; i < Math.Min(channel.Length, 2000); i++)
            usual = MathF.Max(usual, MathF.Max(MathF.Abs(channel[i] - channel[i - 1]), MathF.Abs(channel[^i] - channel[^(i + 1)])));

        return MathF.Abs(channel[0] - channel[^1]) / usual;
    }
}
