/*
 * Registers the templates, the session save and the level starter that battles share, one kind in
 * each override.
 */
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>What every battle needs: heroes, guns, statuses, and the service that starts a level.</summary>
public sealed class BattleFeature : Feature
{
    public override void AddTemplates(Templates templates)
    {
        HeroTemplates.Register(templates);
        PickupTemplates.Register(templates);
        PortalTemplates.Register(templates);
        GunBullets.Register(templates);
        GunViews.Register(templates);
        PassiveTemplates.Register(templates);
        // StatusEngine.AddStatus fetches its copies by these addresses, so this has to run before
        // a status is applied.
        Statuses.Register(templates);
        AimLine.Register(templates);
    }

    public override void AddSaves(DatasaveManager saves) => saves.Add<DungeonEventSessionSave>();

    public override void AddServices(Architecture services) => services.Register<LevelStarter>();
}
