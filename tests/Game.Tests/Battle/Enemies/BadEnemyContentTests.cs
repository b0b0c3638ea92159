/*
 * Feeds broken content to the room check and the skill check and looks for the problem that each
 * should report. Small made-up maps are checked against real room rows, and enemies with a changed
 * id or with unfitting steps are checked against the real data. No battle is played; the duel
 * supplies the host and its templates.
 */
using Content.Maps;
using Engine;
using Game.Battle;
using Game.Data;

namespace Game.Tests;

/// <summary>What the content check says about rooms and rows that do not suit an enemy.</summary>
public sealed class BadEnemyContentTests : IDisposable
{
    private readonly Duel duel = new();

    public void Dispose() => duel.Dispose();

    [Theory]
    [InlineData("Enemy11003", "RRR.S.B..", "roots (at least 4)")]
    [InlineData("Enemy7001", "....S.B..", "a spawn point for summons")]
    [InlineData("Enemy7002", "....S.B..", "a spawn point for summons")]
    [InlineData("BossGuildWater", "....S.B..", "the spawn points P11")]
    public void A_map_that_lacks_what_its_boss_needs_is_named(string boss, string floor, string lack)
    {
        // The first room with a wave that holds this boss stands for its demands; the map is two
        // rows, the given floor above a solid line of the same width.
        DungeonRoomEntity room = DataManager.Base.Room.Rows.First(row => row.Waves.Values.Any(wave => wave.EnemiesWave.Any(enemy => enemy.Enemy == boss)));
        MapLayout map = MapReader.Read("Test", $"{floor}\n{new string('#', floor.Length)}");

        Assert.Contains(RoomCheck.FindLacks(map, room), problem => problem.Message.Contains(lack));
    }

    [Theory]
    [InlineData("Enemy10023", "SlowRate")]
    [InlineData("Enemy10023", "SlowTime")]
    [InlineData("Enemy11002", "Whirlwind_Duration")]
    public void A_missing_row_of_an_attack_or_of_its_bullet_is_named(string id, string row)
    {
        SceneObject enemy = duel.Host.Templates.Create($"Enemy/{id}");
        // The check looks rows up under the template id, so a name without data makes the rows of
        // this enemy count as missing.
        enemy.TemplateId = "Stranger";

        Assert.Contains(SkillCheck.ProblemsOf(enemy), problem => problem.Contains($"[Stranger]{row}"));
    }

    [Theory]
    [InlineData("needs 99 values in \"[Enemy11002]CircleRadius\"")]
    [InlineData("has only 1 points")]
    [InlineData("\"Enemy/Nobody\"")]
    public void A_list_that_is_too_short_and_an_unknown_summon_are_named(string lack)
    {
        // One boss carries these faults together, and each case looks for its own message: 99
        // circles for a shorter list of radii, two summons for one point, and an unknown enemy.
        BaseTask[] steps =
        [
            new Enemy11002Skill1Task { CirclePrefab = "ThroneShot/JewelRing", CircleNumber = 99 },
            new Boss9002SummonTask { EnemyId = "Nobody", NumberEnemy = 2, Pos = [default] },
        ];
        SceneObject boss = EnemyFamilies.Boss(new("Whirlregent", 1, 1), new MultiTaskSkill(0) { Steps = steps }).Build();
        // The id must be one with a CircleRadius row, or the message would be about a missing row
        // instead of its length.
        boss.TemplateId = "Enemy11002";

        Assert.Contains(SkillCheck.ProblemsOf(boss), problem => problem.Contains(lack));
    }
}
