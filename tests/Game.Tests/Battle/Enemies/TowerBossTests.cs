/*
 * Casts single skills of two bosses in a bare arena and checks number, place and heading of what
 * they produce. Duel.Cast starts a skill, RunUntil waits for a state of the scene, and InUse lists
 * the live objects behind an address. Headings turns those objects into sorted whole degrees that
 * can be compared as a list. Each case owns its duel, from the constructor to Dispose.
 */
using System.Numerics;
using Game.Battle;
using Game.Core;

namespace Game.Tests;

/// <summary>What the two bosses of the tower do. <see cref="SkillTrialTests"/> interrupts their attacks.</summary>
public sealed class TowerBossTests : IDisposable
{
    private const string Sun = "BossObject/SunBall";

    private readonly Duel duel = new();

    /// <summary>
    /// Held for the whole test, so the hero cannot be hurt and long waits do not end with his
    /// death.
    /// </summary>
    public TowerBossTests() => duel.Hero.Locks.Damage.Hold();

    public void Dispose() => duel.Dispose();

    [Fact]
    public void The_limit_of_wraplings_counts_the_living()
    {
        Character boss = duel.Cast("Mummy1", skill: 0);
        CastAgain();
        duel.Host.Run(10);
        Assert.Equal(4, duel.Enemies.Count);
        Assert.False(boss.SkillEngine.GetSkill(0)!.CanCast);

        // The skill was refused at four, so the next cast is possible only if the dead one no
        // longer counts towards the limit.
        duel.Kill(duel.Enemies[^1]);
        CastAgain();
        duel.Host.Run(5);
        Assert.Equal(4, duel.Enemies.Count(static enemy => !enemy.IsDead));

        void CastAgain()
        {
            duel.Finish(boss);
            duel.RunUntil(() => boss.SkillEngine.GetSkill(0)!.CanCast, seconds: 20);
            Assert.True(boss.SkillEngine.CastSkill(0));
        }
    }

    [Fact]
    public void Four_shots_leave_in_an_X_and_each_splits_into_a_pair()
    {
        duel.Cast("Mummy1", skill: 1);

        duel.RunUntil(() => duel.InUse("BossObject/LinenKnot").Count > 0);
        Assert.Equal([25, 155, 205, 335], Headings("BossObject/LinenKnot"));
        duel.RunUntil(() => duel.InUse("BossObject/LinenKnot").Count == 0);
        // Each knot splits 25 degrees to either side of its heading: 25 gives 0 and 50, 155 gives
        // 130 and 180, 205 gives 180 and 230, 335 gives 310 and 360, which Headings reports as 0.
        Assert.Equal([0, 0, 50, 130, 180, 180, 230, 310], Headings("BossObject/LinenScrap"));
    }

    [Fact]
    public void The_beams_swing_as_mirror_images_and_end_with_their_cast()
    {
        Character boss = duel.Cast("Mummy1", skill: 2);
        duel.RunUntil(() => duel.InUse(BossObjects.Beam).Count == 2);
        duel.Host.Run(1.5);
        Vector2[] beams = [.. duel.InUse(BossObjects.Beam).Select(static beam => beam.Forward)];
        Assert.Equal(0, beams[0].X + beams[1].X, tolerance: 0.001);
        Assert.True(MathF.Abs(beams[0].X) > 0.9f);

        boss.SkillEngine.InterruptCurrentSkill();
        duel.Host.Frame();
        Assert.Empty(duel.InUse(BossObjects.Beam));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Three_rows_hang_and_then_fly_as_one_wall_unless_the_boss_dies(bool dies)
    {
        Character boss = duel.Cast("Pharaoh1", skill: 1, x: 9);
        duel.RunUntil(() => duel.InUse(Sun).Count == 12);
        // Copied into an array, so that the places can be compared after the balls have had time
        // to move.
        Vector2[] places = [.. duel.InUse(Sun).Select(static ball => ball.Position)];
        duel.Host.Run(0.8);
        Assert.Equal(places, duel.InUse(Sun).Select(static ball => ball.Position));

        if (dies)
            duel.Kill(boss);
        duel.Host.Run(0.4);

        Assert.Empty(duel.InUse("BossObject/SandGate"));
        Assert.Equal(dies ? 0 : 12, duel.InUse(Sun).Count(static ball => ball.Position.X < 5.5f));
        // One distinct heading means that all balls fly in parallel. Zero, after the death of the
        // boss, means that no ball is left at all.
        Assert.Equal(dies ? 0 : 1, Headings(Sun).Distinct().Count());
    }

    [Fact]
    public void The_stream_sweeps_thirty_degrees_to_each_side()
    {
        Character boss = duel.Cast("Pharaoh1", skill: 2, x: 9);
        HashSet<int> headings = [];

        duel.RunUntil(() =>
        {
            headings.UnionWith(Headings(Sun));
            return !boss.SkillEngine.IsBusy;
        });

        // Thirty degrees to each side make a spread of 60. Max minus min works because the boss at
        // x = 9 shoots left, around 180, far from the jump between 359 and 0.
        Assert.InRange(headings.Max() - headings.Min(), 45, 64);
    }

    [Fact]
    public void A_jar_that_cannot_be_spawned_frees_its_point()
    {
        // This arena has no spawn points.
        Character boss = duel.Cast("Pharaoh1", skill: 0);
        for (int cast = 0; cast < 2; cast++)
        {
            duel.Finish(boss);
            duel.RunUntil(() => boss.SkillEngine.GetSkill(0)!.CanCast, seconds: 20);
            Assert.True(boss.SkillEngine.CastSkill(0));
        }
    }

    /// <summary>
    /// A null result marks a list as invalid: one bad entry, be it the first point P0 or a word
    /// that is no point, rejects the whole text.
    /// </summary>
    [Theory]
    [InlineData("P7;P9", true)]
    [InlineData("P7;P0", false)]
    [InlineData("P7;ledge", false)]
    public void The_list_of_jars_takes_spawn_points_other_than_the_first(string text, bool isValid) => Assert.Equal(isValid, BT_PharaohSkill1.ParsePoints(text) != null);

    private IEnumerable<int> Headings(string address) => duel.InUse(address)
        .Select(static shot => ((int)MathF.Round(GameUtility.GetAngle(shot.Forward)) + 360) % 360)
        .Order();
}
