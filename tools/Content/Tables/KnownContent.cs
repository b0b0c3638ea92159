using Game.Core;
using Game.Data;

namespace Content.Tables;

/// <summary>Checks whether the text, picture, template or map that a table cell names exists.</summary>
internal sealed class KnownContent(Templates templates)
{
    public bool Has(ContentKind kind, string address) => kind switch
    {
        ContentKind.Text => Languages.All.All(language => Languages.TextsOf(language).ContainsKey(address)),
        ContentKind.Sprite => address.Split('/') is [var atlas, var name] && ResourcesLoader.GetSprite(atlas, name) != null,
        ContentKind.Template => templates.Has(address),
        ContentKind.Map => templates.Has($"Map/{address}"),
        _ => true,
    };
}
