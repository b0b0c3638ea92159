using Game.Data;

namespace Game.Battle;

/// <summary>The bosses of the first world and what they fire.</summary>
public sealed class BossesFeature : Feature
{
    public override void AddTemplates(Templates templates)
    {
        BossObjects.Register(templates);
        Elderknot.Register(templates);
        Tuberosa.Register(templates);
        Pyrelotus.Register(templates);
    }
}
