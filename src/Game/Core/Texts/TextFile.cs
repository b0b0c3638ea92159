namespace Game.Core;

/// <summary>Reads the texts of one language. Each line holds a key, a tab and the text, with "\n" for a line break.</summary>
public static class TextFile
{
    /// <summary>Adds the lines of one file. The first of several equal keys wins.</summary>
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
