using Game.Core;
using Game.Data;

namespace Content.Tables;

/// <summary>
/// Says whether what a cell names is there. Rows may run ahead of enemies and maps: what is still to be made stands in
/// awaited.txt, a line each, and whoever makes it takes its line out.
/// </summary>
internal sealed class KnownContent(Workspace workspace, Templates templates)
{
    private readonly HashSet<string> awaited = [.. File.ReadLines(Path.Combine(workspace.Source, "awaited.txt"))];

    public bool IsAwaited(string address) => awaited.Contains(address);

    public bool Has(ContentKind kind, string address) => kind switch
    {
        ContentKind.Text => Languages.All.All(language => Languages.TextsOf(language).ContainsKey(address)),
        ContentKind.Sprite => address.Split('/') is [var atlas, var name] && ResourcesLoader.GetSprite(atlas, name) != null,
        ContentKind.Template => templates.Has(address) || awaited.Contains(address),
        ContentKind.Map => templates.Has($"Map/{address}") || awaited.Contains($"Map/{address}"),
        _ => true,
    };
}
