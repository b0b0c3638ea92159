namespace Content.Texts;

/// <summary>Renders the letters of all texts and numbers. Letters that only players' names use are rendered by the game.</summary>
internal static class LetterBuild
{
    private const string Always = "€£¥°×·–—…“”„‘’•«»";

    public static void Run(Workspace workspace)
    {
        IEnumerable<char> keyboard = Enumerable.Range(' ', 95).Select(letter => (char)letter);
        IEnumerable<char> texts = Directory.GetFiles(Path.Combine(workspace.Source, "texts")).SelectMany(File.ReadAllText);
        LetterFile.Write(Path.Combine(workspace.Output, LetterFile.NAME), [.. keyboard, .. Always, .. texts]);
    }
}
