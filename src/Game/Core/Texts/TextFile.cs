namespace Game.Core;

/// <summary>The texts of one language: a line for each, key and text parted by a tab, "\n" for a new line.</summary>
public static class TextFile
{
    /// <summary>Adds the lines of one file; of two lines with one key the first stays.</summary>
    public static void Read(TextReader file, Dictionary<string, string> texts)
    {
        while (file.ReadLine() is { } line)
        {
            int tab = line.IndexOf('\t');

            if (tab > 0 && line[0] != '#')
                texts.TryAdd(line[..tab], line[(tab + 1)..].Replace("\\n", "\n"));
        }
    }
}
