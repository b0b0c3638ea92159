namespace Content.Texts;

/// <summary>Paints all letters that the game's texts and numbers use; players' names may bring others.</summary>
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
