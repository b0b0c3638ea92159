using Game.Data;

namespace Game.Battle;

/// <summary>The cards: their templates and effects, and the link from the card draw to the running battle.</summary>
public sealed class BuffFeature : Feature
{
    public override void AddTemplates(Templates templates)
    {
        BuffTemplates.Register(templates);
        CardBullets.Register(templates);
        CardEffects.Register(templates);
    }

    public override void Connect(Host host) => host.Get<DataFeatures>().RunningCards = static () => RunCards.Record;
}
