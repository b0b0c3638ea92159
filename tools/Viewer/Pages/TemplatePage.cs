using Engine;

namespace Viewer;

/// <summary>Any template of the game, in the middle of the view.</summary>
internal sealed class TemplatePage : Page
{
    public override string Address => "Enemy/Enemy24";
    public override string Shows => "any template of the game, by the address that the game uses";

    public override void Build(SceneObject root, string address) => root.Add(Host.Current.Templates.Create(address));
}
