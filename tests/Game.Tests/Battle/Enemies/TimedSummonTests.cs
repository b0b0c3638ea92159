/*
 * Plays a real boss room until the boss is active, then switches off its behaviour tree and holds
 * the hero's gun, so that only the summon timer can add an enemy.
 */
using Game.Battle;
using Game.Data;
using Play;

namespace Game.Tests;

/// <summary>Slagcoil's timed summon needs the spawn points of a real room.</summary>
public sealed class TimedSummonTests
{
    [Fact]
    public void The_timer_pauses_while_the_boss_is_stunned_and_the_summon_comes_near_the_hero()
    {
        using BossDuel duel = new(BossDuel.FindRooms().Single(room => room.Room == 7201), BotProfile.Careful);
        IReadOnlyList<ActorBase> Enemies() => HeadlessGame.Battle!.GetEnemySpawnHandler().Enemies;
        while (Enemies() is not [{ IsActivated: true }])
            duel.Play(0.1);
        (ActorBase boss, ActorBase hero) = (Enemies()[0], HeadlessGame.Battle!.GetMainActor()!);
        boss.BehaviourTree!.IsOn = false;
        hero.Locks.Gun.Hold();

        boss.Tagger.AddTag(ETag.Stun);
        // The summon later needs between 11 and 17 seconds without stun, so a timer that ran on
        // during these 17 would fail here.
        Assert.False(duel.Host.RunUntil(() => Enemies().Count > 1, 17));
        boss.Tagger.RemoveTag(ETag.Stun);
        Assert.False(duel.Host.RunUntil(() => Enemies().Count > 1, 11));
        Assert.True(duel.Host.RunUntil(() => Enemies().Count > 1, 6));

        Assert.Equal(hero.Position.X, Enemies()[1].Position.X, 4f);
    }
}
