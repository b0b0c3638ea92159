namespace Content.Sound;

/// <summary>Prints the loudness of all sounds, or of the tracks of one piece of music, and marks outliers.</summary>
internal static class SoundCheck
{
    public static void Run(Workspace workspace, string[] arguments)
    {
        List<Recipe> recipes = RecipeBook.Read(workspace);

        if (recipes.OfType<MusicRecipe>().FirstOrDefault(music => arguments.Contains(music.Name)) is { } wanted)
        {
            foreach ((string track, float loudness) in wanted.Balance())
                Console.WriteLine($"{track,-12}{loudness,6:0.0}");

            foreach ((string section, string track, float above) in wanted.Tunes())
                Console.WriteLine($"{track} in {section}: {above:0.0} dB above the rest");

            return;
        }

        SoundMeasure[] sounds = SoundMeasure.All(workspace, recipes);
        Print(sounds);

        foreach (string rub in recipes.OfType<MusicRecipe>().SelectMany(static music => music.Rubs()))
            Console.WriteLine($"rubs: {rub}");

        Problem[] problems =
        [
            .. from sound in sounds where !sound.IsInLine select sound.Recipe.Line.Problem($"{sound.Recipe.Name}: its loudness, peak, seam, end or loss is out of range"),
            .. from music in recipes.OfType<MusicRecipe>().AsParallel() from covered in music.CoveredTunes() select music.Line.Problem(covered),
        ];
        if (problems.Length > 0)
            throw new BrokenContentException(problems);
    }

    private static void Print(SoundMeasure[] sounds)
    {
        Console.WriteLine($"{"name",-34}{"kind",-9}{"seconds",8}{"LUFS",8}{"peak",7}{"seam",7}{"end",7}{"lost",7}");

        foreach (SoundMeasure sound in sounds)
        {
            string seam = sound.Entry.Loops ? $"{sound.Seam:0.0}" : "", end = sound.End > -120 ? $"{sound.End:0.0}" : "";
            float seconds = (float)sound.Entry.Length / Numbers.RATE;
            Console.WriteLine($"{sound.Entry.Name,-34}{sound.Entry.Kind,-9}{seconds,8:0.00}{sound.Loudness,8:0.0}{sound.Peak,7:0.0}{seam,7}{end,7}{sound.Lost,7:0.0}");
        }

        foreach (IGrouping<string, SoundMeasure> kind in sounds.GroupBy(static sound => sound.Entry.Kind))
        {
            float spread = kind.Max(static sound => sound.Loudness) - kind.Min(static sound => sound.Loudness);
            Console.WriteLine($"{kind.Key}: {kind.Count()} within {spread:0.0} dB");
        }
    }
}
