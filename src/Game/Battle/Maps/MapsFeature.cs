using Game.Data;

namespace Game.Battle;

/// <summary>The maps of content/maps, as templates.</summary>
public sealed class MapsFeature : Feature
{
    public override void AddTemplates(Templates templates) => MapBuilder.Register(templates);
}
