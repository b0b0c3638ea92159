using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

public abstract partial class BaseGameplayController
{
    private const float SecondsBeforeChest = 0.5f;

    private readonly ValueConfigSearch leastOrbHeal = new("[Boss_HealthOrb]HealRate_Min");
    private readonly ValueConfigSearch mostOrbHeal = new("[Boss_HealthOrb]HealRate_Max");

    private Vector2? fallenBossPlace;
    private float secondsBeforeBanner;

    /// <summary>Added to the run's count only when the stage is won, so that a replayed stage does not count its boss twice.</summary>
    private int bossesInStage;

    protected override void OnDie(ActorBase dead, ActorBase? attacker)
    {
        if (dead.GetCharacterType() != ECharacterType.Boss || !dead.Tagger.HasTag(ETag.Boss) || IsFinished)
            return;

        bossesInStage++;
        fallenBossPlace = dead.GetMidPos();
        secondsBeforeBanner = (dead as EnemyBoss)?.SecondsBeforeBanner ?? 0;
        SoundController.Instance?.SoundData?.PlayGameTheme(GameModeData.WorldOf(Dungeon));
    }

    /// <summary><c>BossChestHidden</c> is sent even if something fails here, because it returns the controls and opens the exit.</summary>
    private async Task RewardBossKill(SceneObject stage, Vector2 place)
    {
        BossChest? chest = null;
        try
        {
            if (secondsBeforeBanner > 0)
                await stage.Wait(secondsBeforeBanner);
            await stage.ShowBossClear();
            await stage.Wait(SecondsBeforeChest);
            if (DataManager.Base.DungeonRoomReward.Has(RoomEntity!.RoomId))
            {
                HealthOrb.Drop(Dice.Range(leastOrbHeal.FloatValue, mostOrbHeal.FloatValue), place);
                chest = DropChest(place);
            }
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Logger.LogError("the boss's chest", error);
        }

        if (chest == null)
        {
            Messenger.Broadcast(EventKey.BossChestHidden);
            return;
        }

        // The boss may have fallen out of sight, and the hero cannot walk there now.
        CameraController.Instance?.Follow(chest.Object);
        await stage.Until(() => !chest.IsEnabled);
        CameraController.Instance?.Follow(Player.GetMidTransform());
    }

    private BossChest? DropChest(Vector2 place) => (Session.TotalBossDefeated + bossesInStage) switch
    {
        1 or 2 => BossChest.Drop(BossChest.Silver, place),
        >= 3 and <= 5 => BossChest.Drop(BossChest.Golden, place),
        _ => null,
    };
}
