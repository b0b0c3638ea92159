/*
 * Shows a recommended hero in the light beam and lets the player continue the run with it.
 * BattleGameController calls Prepare right after creating the point, and the base class calls
 * ShowUI once the beam is charged. The pick handler closes the panel, which also ends the wait in
 * the base class's Offer.
 */
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.UI;
using Game.Visuals;

namespace Game.Modes;

/// <summary>The trial point of a hero. The hero is shown as a figure without an actor, so it can be neither targeted nor hurt.</summary>
public sealed class HeroTrialPoint : TrialPoint
{
    public const string Address = "HeroTrialPoint";

    private EHero recommendedHero;
    private SceneObject? newPlayer;

    public void Prepare(BattleGameController battle, EHero hero)
    {
        (Battle, recommendedHero) = (battle, hero);

        Figure figure = Figures.Create(hero.GetFigureName(hero.GetWornSkin()));
        figure.DrawLayer = DrawLayers.Pickups;
        if (battle.EquipmentHandler?.GetEquipment(EEquipment.MainWeapon) is { } gun)
            figure.Wear(gun.Id);
        newPlayer = Display.Add(new SceneObject("Hero") { FacesLeft = true, Components = [figure] });
        figure.Play(0, "idle/normal", loops: true);
    }

    protected override Panel ShowUI()
    {
        UITryHeroPanel panel = PanelManager.Create<UITryHeroPanel>();
        panel.OnPickHero = chosen =>
        {
            panel.Close();
            // Choosing the hero already set in the save skips TakeHero and records false. True is
            // recorded only if the change succeeded.
            Battle.GetSession().SetTriedHero(chosen != DataManager.Save.User.Hero && TakeHero(chosen));
        };
        panel.SetUp(recommendedHero);
        return panel;
    }

    private bool TakeHero(EHero hero)
    {
        // A refused change returns first, so the trial service is not told and the figure stays.
        if (!Battle.ChangeHero(hero, Position))
            return false;

        Trials.TakeHero(hero);
        newPlayer?.Destroy();
        Sounds.Play("World/TrialTake");
        GameObjectSpawner.Get<EffectAbstract>("VFX_LevelUp").Active(Position);
        return true;
    }
}
