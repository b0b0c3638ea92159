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

    /// <summary>Added to the run's count only when the stage is won, so that a replayed stage does not count its boss twice.</summary>
    private int bossesInStage;

    protected override void OnDie(ActorBase dead, ActorBase? attacker)
    {
        if (dead.GetCharacterType() != ECharacterType.Boss || !dead.Tagger.HasTag(ETag.Boss) || IsFinished)
            return;

        bossesInStage++;
        fallenBossPlace = dead.GetMidPos();
        SoundController.Instance?.SoundData?.PlayGameTheme();
    }

    /// <summary>Whatever fails in here, <c>BossChestHidden</c> is sent: it returns the controls and opens the exit.</summary>
    private async Task RewardBossKill(SceneObject stage, Vector2 place)
    {
        bool hasChest = false;
        try
        {
            await stage.ShowBossClear();
            await stage.Wait(SecondsBeforeChest);
            if (DataManager.Base.DungeonRoomReward.Has(RoomEntity!.RoomId))
            {
                HealthOrb.Drop(Dice.Range(leastOrbHeal.FloatValue, mostOrbHeal.FloatValue), place);
                hasChest = DropChest(place);
            }
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Logger.Error("the boss's chest", error);
        }

        if (!hasChest)
            Messenger.Broadcast(EventKey.BossChestHidden);
    }

    private bool DropChest(Vector2 place)
    {
        string? chest = (Session.TotalBossDefeated + bossesInStage) switch
        {
            1 or 2 => BossChest.Silver,
            >= 3 and <= 5 => BossChest.Golden,
            _ => null,
        };

        if (chest != null)
            BossChest.Drop(chest, place);
        return chest != null;
    }
}
