using System.Numerics;
using Engine;
using Game.Battle;
using Play;

namespace Game.Tests;

public sealed class World6RunTests
{
    [Fact]
    public void A_bot_on_the_very_edge_of_a_stair_walks_on_to_the_portal()
    {
        using HeadlessGame game = new(new HostOptions());
        PreparedSave.Apply(game.Host, dungeon: 5);
        game.StartRunAt(stage: 2, dungeon: 5, room: 6021);
        BaseGameplayController battle = HeadlessGame.Battle!;
        ActorBase hero = battle.GetMainActor()!;
        Assert.True(game.Host.RunUntil(KillAll, 60));
        hero.SetPosition(new Vector2(3.342f, 3.02f));
        game.Host.Run(0.5);
        Assert.Equal(3, hero.Position.Y, tolerance: 0.1f);

        Bot bot = new(BotProfile.New, seed: 1);
        Assert.True(game.Host.RunUntil(Walk, 8));

        bool KillAll()
        {
            foreach (ActorBase enemy in battle.GetEnemySpawnHandler().Enemies.ToArray())
                enemy.HealthHandler!.SetHealth(0);
            return battle.IsStageCleared;
        }

        bool Walk()
        {
            bot.Act(game.Hands);
            return hero.Position.X > 10;
        }
    }
}
