using System.Collections.Concurrent;
using Engine;
using Game.App;
using Game.Battle;
using Game.Core;
using Game.Data;

namespace Game.Tests;

public sealed class StandingHeroTests
{
    private const double Seconds = 24;

    /// <summary>
    /// A healer, the target of the shooting range, a polyp that covers only what is further away, and Tuberosa's child, whose ring
    /// has its gap where the hero stands.
    /// </summary>
    private static readonly string[] Harmless = ["Enemy6023", "Dummy", "Enemy6003Tower", "MiniBoss_20"];

    /// <summary>At least two attacks in three hit: the last one may be under way at the end. Enemies without attacks hit by touch.</summary>
    [Fact]
    public void Every_ordinary_enemy_hits_a_hero_who_stands_still()
    {
        EnemyEntity[] enemies;
        using (Host host = Startup.Start())
            enemies = [.. DataManager.Base.Enemy.Rows.Where(row => !row.IsBoss && !Harmless.Contains(row.Id) && host.Templates.Has($"Enemy/{row.Id}"))];

        ConcurrentBag<string> missing = [];
        Parallel.ForEach(enemies, row =>
        {
            using Duel duel = new();
            int attacks = 0;
            Character enemy = duel.Spawn(row.Id, -2, row.MonsterTags.Contains(ETag.EnemyFly) ? 2 : 0);
            Messenger.AddListener(EventKey.OnCastSkill, (caster, _, _, _) => attacks += caster == enemy ? 1 : 0);
            for (double end = Clock.Now + Seconds; Clock.Now < end; duel.Host.Frame())
                duel.Hero.HealthHandler!.SetHealth(duel.Hero.HealthHandler.GetMaxHP());

            if (duel.Hits.Count < Math.Max(attacks * 2 / 3.0, 1))
                missing.Add($"{row.Id}: {duel.Hits.Count} hits in {attacks} attacks");
        });

        Assert.Empty(missing.Order());
    }
}
