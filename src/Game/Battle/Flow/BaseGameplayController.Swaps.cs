using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

public abstract partial class BaseGameplayController
{
    private const float SecondsOfHandOver = 0.25f;

    /// <summary>
    /// Puts another gun into the hero's hands for the rest of the battle, at the level and rarity of the present one. The
    /// player's own items are not touched. False, with one line in the log, when it failed.
    /// </summary>
    public bool ChangeGun(EquipmentEntity gun) => TrySwap(gun.Id, () =>
    {
        HeroOutfitter.ChangeGun(Player, EquipmentHandler!, gun.Id);
        Player.BuffHandler.Restore(Session.BuffSession.Dungeon);
    });

    /// <summary>
    /// Lets another hero fight for the rest of the battle, with the level, stars, equipment and cards of the present one.
    /// When that hero cannot be built, the present one stays and the result is false.
    /// </summary>
    public bool ChangeHero(EHero hero, Vector2 position) => TrySwap(hero.ToString(), () =>
    {
        HeroGameplayDataModel own = HeroGameplayModel!;
        HeroGameplayDataModel model = new HeroGameplayDataModel()
            .SetHero(hero).SetHeroLevel(own.HeroLevel).SetHeroStar(own.HeroStar).SetEquipments([.. own.Equipments]).Build();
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
            Logger.Error($"the swap to {name}", error);
            return false;
        }
    }

    /// <summary>The new hero stands for a moment before camera and controls pass over.</summary>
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
