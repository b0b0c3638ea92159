using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

public abstract partial class BaseGameplayController
{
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

    private Task RewardBossKill(SceneObject stage, Vector2 place)
    {
        EChest? chest = (Session.TotalBossDefeated + bossesInStage) switch
        {
            1 or 2 => EChest.Silver,
            >= 3 and <= 5 => EChest.Golden,
            _ => null,
        };
        return Get<BossChestDropListener>().Reward(stage, place, secondsBeforeBanner, chest);
    }
}
