using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;

namespace Game.Tests;

/// <summary>The attacks of Sporemire. <see cref="SkillTrialTests"/> interrupts them.</summary>
public sealed class World4Tests : IDisposable
{
    private readonly Duel duel = new();

    public void Dispose() => duel.Dispose();

    [Theory]
    [InlineData(0, true)]
    [InlineData(-2, false)]
    public void A_gnatcap_stings_only_where_the_hero_was(float sidestep, bool hurts)
    {
        duel.Spawn("Enemy4021", 4, 4);
        duel.RunUntil(() => duel.InUse(AreaMark.Address).Count > 0);
        duel.Hero.SetPosition(new Vector2(sidestep, 0));

        duel.RunUntil(() => duel.InUse(AreaMark.Address).Count == 0);
        Assert.Equal(hurts, duel.Hits.Count > 0);
    }

    [Fact]
    public void Lobbed_poison_lies_where_its_mark_was()
    {
        duel.SpawnStanding("Enemy4022", 6);
        duel.RunUntil(() => duel.InUse(LandingMark.Address).Count > 0);
        Vector2 mark = duel.InUse(LandingMark.Address)[0].Position;
        duel.Hero.SetPosition(new Vector2(-4, 0));

        duel.RunUntil(() => duel.InUse(EnemyShots.Puddle).Count > 0);
        Assert.InRange(Vector2.Distance(duel.InUse(EnemyShots.Puddle)[0].Position, mark), 0, 0.3f);
        Assert.Empty(duel.Hits);
    }

    [Theory]
    [InlineData(1.8f, 1)]
    [InlineData(3.5f, 0)]
    public void A_puffcap_bursts_a_moment_after_its_death(float x, int hits)
    {
        duel.Kill(duel.SpawnStanding("Enemy4023", x));
        duel.Host.Run(0.5);
        Assert.Empty(duel.Hits);

        duel.Host.Run(1);
        Assert.Equal(hits, duel.Hits.Count);
        Assert.Empty(duel.InUse(AreaMark.Address));
    }

    [Fact]
    public void A_morelmother_keeps_two_gnatcaps_and_takes_them_along()
    {
        duel.Hero.Locks.Damage.Hold();
        Character mother = duel.SpawnStanding("Enemy4024", 6);
        ActorBase[] Brood() => [.. duel.Enemies.Where(enemy => enemy != mother && !enemy.IsDead)];
        duel.RunUntil(() => Brood().Length == 2);

        duel.Kill(Brood()[0]);
        duel.Host.Run(14);
        Assert.Equal(2, Brood().Length);

        duel.Kill(mother);
        duel.RunUntil(() => Brood().Length == 0, seconds: 1);
    }

    [Theory]
    [InlineData(false, 4)]
    [InlineData(true, 1)]
    public void The_spore_gate_sends_hunters_until_its_time_is_up_or_its_caster_dies(bool dies, int hunters)
    {
        int sent = 0;
        duel.Hero.Locks.Damage.Hold();
        Character boss = duel.Spawn("Enemy4003", 8);
        Messenger.AddListener(EventKey.PreFire, (caster, _, _) => sent += caster == boss ? 1 : 0);
        duel.RunUntil(() => sent == 1, seconds: 12);

        if (dies)
            duel.Kill(boss);
        duel.RunUntil(() => duel.InUse(SporeGate.Address).Count == 0, seconds: dies ? 0.5 : 6);
        Assert.Equal(hunters, sent);
    }
}
