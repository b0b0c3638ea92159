using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Battle;

/// <summary>Rewards the hero for a boss: an orb that heals him, and a chest that falls and opens by itself.</summary>
public sealed class BossChestDropListener(BaseGameplayController battle) : Component
{
    private const float SecondsBeforeChest = 0.5f;
    private const float LongestOpening = 10;
    private const float SecondsWithoutPanel = 1;

    private readonly ValueConfigSearch leastOrbHeal = new("[Boss_HealthOrb]HealRate_Min");
    private readonly ValueConfigSearch mostOrbHeal = new("[Boss_HealthOrb]HealRate_Max");

    /// <summary>Plays the whole reward. A failure on the way costs the player none of it, and neither his controls nor the exit.</summary>
    /// <param name="stage">The reward ends with it.</param>
    /// <param name="place">Where the boss fell.</param>
    /// <param name="pause">Seconds before the banner.</param>
    /// <param name="kind">Null for a boss that leaves no chest.</param>
    public async Task Reward(SceneObject stage, Vector2 place, float pause, EChest? kind)
    {
        ActorBase hero = battle.GetMainActor()!;
        using IDisposable controls = hero.Locks.Controls.Hold();

        try
        {
            DungeonRoomRewardGroup? content = Draw();
            content?.RewardsRaw.ForEach(row => battle.AddStageLoot(row[0]));

            await stage.Wait(pause);
            await stage.ShowBossClear();
            await stage.Wait(SecondsBeforeChest);

            if (content != null)
                HealthOrb.Drop(Dice.Range(leastOrbHeal.FloatValue, mostOrbHeal.FloatValue), place);
            if (content != null && kind is { } type)
                await OpenChest(stage, BossChest.Drop(type, place), content);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Logger.LogError("the boss's chest", error);
        }

        // Hides the chest and opens the exit.
        Messenger.Broadcast(EventKey.BossChestHidden);
        CameraController.Instance?.Follow(hero.GetMidTransform());
    }

    private DungeonRoomRewardGroup? Draw() =>
        DataManager.Base.DungeonRoomReward.Get(battle.RoomEntity!.RoomId) is { } rewards ? Dice.RandomWeighted(rewards.ListRewardRandomInRoom, out _) : null;

    /// <summary>Waits for the fallen chest to open, and shows what the player gets out of it.</summary>
    public async Task OpenChest(SceneObject stage, BossChest chest, DungeonRoomRewardGroup content)
    {
        // The boss may have fallen out of sight, and the hero cannot walk there now.
        CameraController.Instance?.Follow(chest.Object);
        await stage.Until(() => chest.IsOpen, LongestOpening);

        Panel? reveal = null;
        PanelManager.Create(content.IsSilver ? IChestReveal.SilverBossAddress : IChestReveal.GoldenBossAddress, panel =>
        {
            reveal = panel;

            // The run is paid with the premium pass's bonus, too.
            List<LootParams>[] rows = [.. content.RewardsRaw.Select(static row => LootHelper.Refactor(row))];
            ((IChestReveal)panel).SetReward(chest.Type, LootHelper.Merge(rows.SelectMany(static row => row)), rows);
        });

        // Null when the panel could not be created; the error is logged.
        if (reveal == null)
            await stage.Wait(SecondsWithoutPanel);
        else
            await stage.Until(() => !reveal.IsOpen);
    }
}
