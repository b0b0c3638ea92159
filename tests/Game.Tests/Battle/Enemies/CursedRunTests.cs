/*
 * Brings a run to the moment when the boss's curse lowers the hero's maximum health, then checks
 * what a resumed run and the end of the stage make of it. The constructor does the first part, and
 * the test framework runs it anew for each test.
 */
using Engine;
using Game.Battle;
using Game.Data;
using Play;

namespace Game.Tests;

/// <summary>Hexagem's curse in a real run: it must never reach the run save or the next room.</summary>
public sealed class CursedRunTests : IDisposable
{
    private const int Dungeon = 9;

    private readonly HeadlessGame game = new(new HostOptions { Seed = 1 });
    private readonly Bot bot = new(BotProfile.Careful, seed: 1);
    private readonly float fullHealth;

    public CursedRunTests()
    {
        PreparedSave.Apply(game.Host, Dungeon);
        game.StartRunAt(stage: 10, Dungeon);
        Hero.Locks.Damage.Hold();
        Hero.Locks.Gun.Hold();
        // Must be read before the curse comes, as the later checks compare with it.
        fullHealth = Health.GetMaxHP();
        Health.SetHealth(fullHealth / 2);

        // The bot plays on frame by frame until the maximum drops, for at most 40 seconds. The
        // locks above keep the hero from losing health and the boss from being shot meanwhile.
        for (double end = RealTime.Now + 40; RealTime.Now < end && Health.GetMaxHP() == fullHealth; game.Host.Frame())
            bot.Act(game.Hands);
        Assert.True(Health.GetMaxHP() < fullHealth, "The curse never came.");
    }

    private static ActorBase Hero => HeadlessGame.Battle!.GetMainActor()!;

    private static HealthHandler Health => Hero.HealthHandler!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_run_that_was_left_under_the_curse_resumes_without_it()
    {
        game.Restart();
        game.Resume();

        Assert.Equal((fullHealth, fullHealth), (Health.GetHealth(), Health.GetMaxHP()));
    }

    [Fact]
    public void The_orb_and_the_run_save_count_from_the_full_maximum()
    {
        HeadlessGame.Battle!.GetEnemySpawnHandler().Enemies[0].HealthHandler!.SetHealth(0);
        game.Play(bot, lastStage: 10);

        Assert.True(Health.GetMaxHP() >= fullHealth);
        // The hero was set to half of the full maximum, so a share above 0.55 shows the healing,
        // and one below 1 shows that he was not simply filled up.
        Assert.InRange(DataManager.Save.DungeonSession.CurrentHpPercent, 0.55f, 0.99f);
    }
}
