using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Plays the introduction and the boss theme for each boss that spawns.</summary>
public sealed class BossSpawnListener : Component
{
    private bool isBossSpawned;

    protected override void OnEnabled() => Listen(EventKey.ActorSpawn, OnSpawn);

    private void OnSpawn(ActorBase actor, bool isBarShown, int barGroup)
    {
        if (actor.GetCharacterType() != ECharacterType.Boss || actor.Tagger.HasTag(ETag.MiniBoss))
            return;

        CameraController.Instance?.KeepInView(actor);

        // A guild boss revives repeatedly; only its first entry is announced.
        if (isBossSpawned && actor.Tagger.HasTag(ETag.Guild))
            return;

        string id = actor.Object.TemplateId;
        BossIntroductions.Show(id);
        DataManager.Save.General.SetInt($"BossIntro_{id}", 1);
        DataManager.Save.General.Save();
        SoundController.Instance?.SoundData?.PlayBossTheme((actor as EnemyBoss)?.Theme);
        isBossSpawned = true;
        Messenger.Broadcast(EventKey.StartBattleBoss);
    }
}
