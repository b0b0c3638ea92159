/*
 * Plays a bot run until a boss's storm slows the hero, restarts the game and resumes the run. The
 * speed read before the storm must be back once the boss has appeared again, so a slowdown carried
 * over by the save would show.
 */
using Engine;
using Game.Battle;
using Game.Data;
using Play;

namespace Game.Tests;

public sealed class StormResumeTests
{
    private static ActorBase Hero => HeadlessGame.Battle!.GetMainActor()!;

    [Fact]
    public void A_run_that_is_killed_under_the_storm_resumes_without_it()
    {
        using HeadlessGame game = new(new HostOptions());
        PreparedSave.Apply(game.Host, dungeon: 7);
        game.StartRunAt(stage: 10, dungeon: 7);
        Bot bot = new(BotProfile.Careful, seed: 1);
        float speed = Hero.GetStatValue(StatKey.SpeedMove);

        Assert.True(game.Host.RunUntil(IsSlowed, 60));
        game.Restart();
        game.Resume();
        Assert.True(game.Host.RunUntil(() => HeadlessGame.Battle!.GetEnemySpawnHandler().Enemies.Any(IsThundersexton), 10));

        Assert.Equal(speed, Hero.GetStatValue(StatKey.SpeedMove));

        static bool IsThundersexton(ActorBase enemy) => enemy.Object.TemplateId == "Enemy8001";

        bool IsSlowed()
        {
            // Healing bosses and hero before each step of the bot keeps either side from dying
            // before the slowdown comes.
            foreach (ActorBase actor in HeadlessGame.Battle!.GetEnemySpawnHandler().Enemies.OfType<EnemyBoss>().Append(Hero))
                actor.HealthHandler!.RestoreHealth();
            bot.Act(game.Hands);
            return Hero.GetStatValue(StatKey.SpeedMove) < speed;
        }
    }
}
