using Game.Core;
using Game.Data;

namespace Content.Tables;

/// <summary>Says whether what a cell names is there. A kind of content that nobody has begun yet is not missed.</summary>
internal sealed class KnownContent(Workspace workspace, Templates templates)
{
    public bool Has(ContentKind kind, string address) => kind switch
    {
        ContentKind.Text => Languages.All.All(language => Languages.TextsOf(language).ContainsKey(address)),
        ContentKind.Sprite => address.Split('/') is [var atlas, var name] && ResourcesLoader.GetSprite(atlas, name) != null,
        ContentKind.Template => templates.Has(address) || !templates.Addresses.Any(known => known.StartsWith(FolderOf(address))),
        ContentKind.Map => HasMap(Path.Combine(workspace.Source, "maps"), address),
        _ => true,
    };

    private static string FolderOf(string address) => address[..(address.IndexOf('/') + 1)];

    private static bool HasMap(string folder, string name) =>
        !Directory.Exists(folder) || Directory.EnumerateFiles(folder, name + ".*", SearchOption.AllDirectories).Any();
}
