/*
 * Lets bots play boss duels, careers and runs from prepared saves, and holds the outcome against
 * bounds of balance. The theories fed by BossRooms repeat for each room that BossDuel finds; a
 * duel is played first, and its records of attacks, buried shots, steps and jumps are read
 * afterwards, before it is disposed. The remaining tests compare two bot profiles, follow the
 * spending of one career, and check figures worked out from careers and saves.
 */
using System.Numerics;
using Engine;
using Game.Data;
using Play;

namespace Game.Tests.Flow;

public sealed class BalanceTests
{
    public static TheoryData<int, int, int, string> BossRooms => [.. BossDuel.FindRooms().Select(room => (room.Dungeon, room.Stage, room.Room, room.Boss))];

    [Theory]
    [MemberData(nameof(BossRooms))]
    public void Every_boss_attacks_and_hits_a_hero_who_never_dodges(int dungeon, int stage, int room, string boss)
    {
        using BossDuel duel = new(new BossRoom(dungeon, stage, room, boss), BotProfile.Blind);
        duel.Play(seconds: 40);

        // An attack counts only under the boss's own name, so hits credited to anything else in
        // the room do not satisfy this.
        Assert.Contains(duel.Attacks, attack => attack.Boss == boss && attack.Landed > 0);
        Assert.Empty(duel.Buried.Found);
    }

    [Theory]
    [MemberData(nameof(BossRooms))]
    public void After_each_boss_the_hero_runs_and_jumps_as_his_stats_say(int dungeon, int stage, int room, string boss)
    {
        using BossDuel duel = new(new BossRoom(dungeon, stage, room, boss), BotProfile.Blind);
        duel.Play(seconds: 45);
        (int steps, int jumps) = (duel.Stats.RunSteps, duel.Stats.FullJumps);
        // The counts above are taken before the win, so the comparison below sees only what the
        // hero does after it.
        duel.Win();

        Assert.Empty(duel.Stats.Found);
        Assert.True(duel.Stats.RunSteps > steps + 20 && duel.Stats.FullJumps > jumps + 1, "The hero could not run and jump.");
    }

    [Theory]
    [MemberData(nameof(BossRooms))]
    public void No_boss_is_beaten_by_a_hero_who_stands_still(int dungeon, int stage, int room, string boss)
    {
        BossRoom fight = new(dungeon, stage, room, boss);
        // Raised places all stay. Of the others only indexes 0, 4, 8 and so on are tried, and the
        // index counts the raised places too.
        Vector2[] places = [.. BossFight.PlacesIn(fight).Where(static (place, index) => place.Y > 0 || index % 4 == 0)];

        // With the right cards, he may win one or two.
        Assert.DoesNotContain(places, place => Enumerable.Range(1, 3).All(seed => BossFight.IsWon(fight, seed, place)));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void The_shots_of_a_guild_boss_fade_inside_the_ground(int guildEvent)
    {
        using BossDuel duel = GuildRuns.Duel(guildEvent, look: 5, BotProfile.Blind);
        duel.Play(seconds: 60);

        Assert.Empty(duel.Buried.Found);
    }

    [Fact]
    public void A_bot_that_reads_the_marks_leaves_them_in_time()
    {
        BossRoom elderknot = BossDuel.FindRooms().First(room => room.Boss == "Boss_10");

        // Doubling sets a clear margin: 3 hits against 7 pass, 3 against 6 fail, and so does a
        // blind bot that is never hit.
        Assert.True(2 * LeapsThatHit(BotProfile.Good) < LeapsThatHit(BotProfile.Blind));

        int LeapsThatHit(BotProfile player)
        {
            using BossDuel duel = new(elderknot, player);
            duel.Play(seconds: 120);
            // Single throws unless the duel has exactly one entry named Leap, so a boss that never
            // leaps cannot pass unnoticed.
            return duel.Attacks.Single(attack => attack.Attack == "Leap").Landed;
        }
    }

    [Fact]
    public void A_career_spends_what_a_lost_run_has_earned_and_is_reported()
    {
        Career career = Career.Play(dungeon: 0, BotProfile.Blind, seed: 1, mostRuns: 3);
        PlayerStatistics player = new([career]);

        // The first run starts with nothing bought, so levels above zero in the last run must have
        // been paid for in between.
        Assert.Equal((0, 0), (career.Runs[0].HeroLevel, career.Runs[0].GunLevel));
        Assert.True(career.Runs[^1] is { HeroLevel: > 0, GunLevel: > 0 });
        Assert.Equal((1, 1), (player.Stages[0].WinRate, player.Stages[0].Health));
        Assert.Contains("missed", BalanceTables.Of(new WorldBalance(0, [player, player, player], [], [])));
    }

    [Fact]
    public void The_hours_come_with_the_range_in_which_their_median_can_be_trusted()
    {
        // The careers last 1, 2, 3 hours and so on, so each value equals its rank. For 40 careers
        // the median is (20 + 21) / 2 = 20.5.
        static PlayerStatistics WithCareers(int count) => new([.. Enumerable.Range(1, count).Select(static hours => new Career(BotProfile.New, [], [], hours, new LayerBonus(0, 0, 0)))]);

        Assert.Equal("20.5 (14.0 to 27.0)", WithCareers(40).HoursWithRange);
        Assert.Equal("1.0 (1.0 to 1.0)", WithCareers(1).HoursWithRange);
    }

    [Fact]
    public void A_prepared_save_is_stronger_for_each_later_world()
    {
        float[] damages = [.. Enumerable.Range(0, 11).Select(DamageIn)];

        // Each world is paired with the next, which makes ten pairs. After a damage of 100 the
        // next must exceed 105; a failure prints the whole row.
        Assert.All(damages.Zip(damages.Skip(1)), pair => Assert.True(pair.Second > pair.First * 1.05f, string.Join(' ', damages)));

        static float DamageIn(int dungeon)
        {
            using HeadlessGame game = new(new HostOptions());
            PreparedSave.Apply(game.Host, dungeon);
            game.StartRunAt(stage: 1);
            return Campaign.Hero.GetStatValue(StatKey.Dmg);
        }
    }
}
