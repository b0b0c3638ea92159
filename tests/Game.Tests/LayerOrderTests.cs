/*
 * Scans the text of the sources in the layer folders of src/Game and src/SpareParts for names of
 * the form Game.X, and collects the uses of a layer that stands later in Layers than the folder's
 * own. The files are not parsed, so a mention in a comment or a string counts too.
 */
using System.Text.RegularExpressions;
using Content;

namespace Game.Tests;

/// <summary>The top-level folders of src/Game are layers: code may use only its own and earlier ones. So may the spare parts of a layer.</summary>
public sealed partial class LayerOrderTests
{
    private static readonly string[] Layers = ["Core", "Visuals", "Data", "UI", "Online", "Battle", "Meta", "Guilds", "Home", "Modes", "App"];

    [Fact]
    public void No_layer_uses_a_later_layer()
    {
        string source = Path.Combine(Workspace.Find().Root, "src");
        List<string> wrong = [];

        foreach (string folder in (string[])[.. Directory.GetDirectories(Path.Combine(source, "Game")), .. Directory.GetDirectories(Path.Combine(source, "SpareParts"))])
        {
            string layer = Path.GetFileName(folder);
            if (layer is "bin" or "obj" or "Engine")
                continue;

            // An unlisted folder must fail here: its index would be -1 below, and each use of a
            // listed layer would look too late.
            Assert.Contains(layer, Layers);

            foreach (string file in Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories))
            {
                string code = File.ReadAllText(file);
                if (!code.Contains($"namespace Game.{layer};"))
                    wrong.Add($"{Path.GetRelativePath(source, file)} is not in the namespace Game.{layer}");

                // Battle has index 5 and UI 3, so Game.Battle in a UI file is reported. A name
                // outside Layers has index -1 and passes.
                wrong.AddRange(from Match use in LayerName().Matches(code)
                               where Array.IndexOf(Layers, use.Groups[1].Value) > Array.IndexOf(Layers, layer)
                               select $"{Path.GetRelativePath(source, file)} uses {use.Value}");
            }
        }

        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }

    [GeneratedRegex(@"\bGame\.(\w+)")]
    private static partial Regex LayerName();
}
