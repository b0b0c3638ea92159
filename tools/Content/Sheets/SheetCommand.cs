using Engine;

namespace Content.Sheets;

/// <summary>Writes a picture of sprites side by side, to judge and compare them.</summary>
internal static class SheetCommand
{
    public static void Run(Workspace workspace, string[] arguments)
    {
        ContentBuild.Run(workspace, []);
        bool showsParts = arguments.Contains("--parts");
        string[] words = [.. arguments.Where(word => !word.StartsWith("--"))];

        if (words.Length < 2)
        {
            Console.WriteLine("sheet [--parts] DRAWING... PICTURE.png   for example: sheet hero enemy-mossback /tmp/sheet.png");
            return;
        }

        SpriteIndex index = SpriteIndex.Read(workspace.Output);
        List<Exhibit> exhibits = [];

        foreach (string name in words[..^1])
        {
            IReadOnlyList<Sprite> parts = index.Find(name) is { } one ? [one] : index.PartsOf(name);

            if (parts.Count == 0)
                Console.WriteLine($"There is no drawing \"{name}\".");

            exhibits.AddRange(showsParts ? parts.Select(part => new Exhibit([part])) : Exhibit.Assemble(parts));
        }

        using var painter = new SheetPainter();
        painter.Paint(exhibits, words[^1]);
    }
}
