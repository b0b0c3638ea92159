using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

public abstract partial class BaseGameplayController
{
    private const float SecondsOfHandOver = 0.25f;

    /// <summary>
    /// Replaces the hero's gun for the rest of the battle by one of the same level and rarity. The player's own items do not
    /// change. Returns false and logs an error if it failed.
    /// </summary>
    public bool ChangeGun(EquipmentEntity gun) => TrySwap(gun.Id, () =>
    {
        HeroOutfitter.ChangeGun(Player, EquipmentHandler!, gun.Id);
        Player.BuffHandler.Restore(Session.BuffSession.Dungeon);
    });

    /// <summary>
    /// Replaces the hero for the rest of the battle by a lent one, who has the level and stars of the player's best hero, and the
    /// equipment and cards of the old one. Returns false and keeps the old hero if the new one cannot be created.
    /// </summary>
    public bool ChangeHero(EHero hero, Vector2 position) => TrySwap(hero.ToString(), () =>
    {
        HeroSave best = DataManager.Save.User.GetBestHero();
        HeroGameplayDataModel model = new HeroGameplayDataModel()
            .SetHero(hero).SetHeroLevel(best.Level).SetHeroStar(best.Star).SetEquipments([.. HeroGameplayModel!.Equipments]).Build();
        Character next = GameObjectSpawner.Get<Character>(HeroTemplates.AddressOf(hero), EPool.Permanent);
        IEquipmentHandler worn = HeroOutfitter.Prepare(next, model);

        Character previous = Player;
        (HeroGameplayModel, EquipmentHandler) = (model, worn);
        SetMainActor(next);
        next.BuffHandler.Restore(Session.BuffSession.Dungeon);
        next.SetPosition(position);
        next.SetActive(true);
        next.SetLookDirection(0, 0);
        next.SetFacing(previous.GetFacingDirection());
        next.AnimationHandler?.SetIdle();
        next.IsVulnerable = previous.IsVulnerable;

        previous.PassiveEngine.RemovePassives();
        HealthBarHandler.Instance?.Get(previous)?.SetActive(false);
        previous.Object.Destroy();
        StageOwner.Run(HandOver(next));
    });

    private static bool TrySwap(string name, Action swap)
    {
        try
        {
            swap();
            return true;
        }
        catch (Exception error)
        {
            Logger.LogError($"the swap to {name}", error);
            return false;
        }
    }

    /// <summary>The new hero is shown for a moment before the camera and the controls switch to it.</summary>
    private async Task HandOver(Character hero)
    {
        using (hero.Locks.Controls.Hold())
        using (hero.Locks.Damage.Hold())
            await StageOwner.Wait(SecondsOfHandOver);

        CameraController.Instance?.Follow(hero.GetMidTransform());
        Messenger.Broadcast(EventKey.ActorSpawn, (ActorBase)hero, true, -1);
        hero.StartBehaviours();
        Messenger.Broadcast(EventKey.ChangePlayer, (ActorBase)hero);
    }
}
