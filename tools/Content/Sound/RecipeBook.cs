/*
 * Turns the recipe files into a list of recipes, stopping at the first error. The lines of all
 * files are gathered first, then kinds and instruments are collected by name, and only then are
 * sounds and music built with them. A recipe can therefore use a kind or instrument that stands
 * further down or in another file.
 */
namespace Content.Sound;

/// <summary>All recipes of content/sounds. A top line is a kind, an instrument, a sound or a piece of music.</summary>
internal static class RecipeBook
{
    /// <summary>
    /// The file system promises no order, and it decides the order of the recipes and which
    /// duplicate is reported.
    /// </summary>
    public static List<Recipe> Read(Workspace workspace) => Read(Directory
        .EnumerateFiles(Path.Combine(workspace.Source, "sounds"), "*.txt", SearchOption.AllDirectories)
        .Order(StringComparer.Ordinal)
        .Select(static file => (file, File.ReadAllText(file))));

    public static List<Recipe> Read(IEnumerable<(string File, string Content)> files)
    {
        List<RecipeLine> lines = [.. files.SelectMany(static file => RecipeLine.Read(file.File, file.Content))];

        Dictionary<string, SoundKind> kinds = Named(lines, "kind", static line => new SoundKind(line.Number(2), line.Number(3, 0)));
        Dictionary<string, Instrument> instruments = Named(lines, "instrument", static line => new Instrument(line));
        HashSet<string> names = [];
        List<Recipe> recipes = [];

        foreach (RecipeLine line in lines)
        {
            if (line.Word is "kind" or "instrument")
                continue;

            if (line.Word is not ("sound" or "music"))
                throw line.Error($"'{line.Word}' is no kind, instrument, sound or music");

            // Sounds and music share one set of names; kinds and instruments each have their own.
            if (!names.Add(line[1]))
                throw line.Error($"there is already a '{line[1]}'");

            if (!kinds.TryGetValue(line[2], out SoundKind? kind))
                throw line.Error($"there is no kind '{line[2]}'");

            recipes.Add(line.Word == "sound" ? new SoundRecipe(line, kind) : new MusicRecipe(line, kind, instruments));
        }

        return recipes;
    }

    private static Dictionary<string, T> Named<T>(List<RecipeLine> lines, string word, Func<RecipeLine, T> make)
    {
        Dictionary<string, T> all = [];

        // The entry is made before its name is checked, so a malformed duplicate reports its own
        // mistake first.
        foreach (RecipeLine line in lines)
            if (line.Word == word && !all.TryAdd(line[1], make(line)))
                throw line.Error($"there is already a '{line[1]}'");

        return all;
    }
}
