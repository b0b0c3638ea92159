/*
 * Plays the end of the campaign in a whole headless game: the gates, the saved progress and the
 * strength of raids after the last world is won. Each win starts at stage 30, where a bot plays
 * while a timer kills the enemies, and then leaves the result screen.
 */
using Engine;
using Game.Battle;
using Game.Data;
using Game.Home;
using Game.Visuals;
using Play;

namespace Game.Tests;

public sealed class CampaignEndTests
{
    [Fact]
    public void After_the_last_boss_every_gate_stays_open_and_the_last_world_stands_for_the_frontier()
    {
        using HeadlessGame game = new(new HostOptions());
        int last = DataManager.Base.Dungeon.Worlds.Last().Dungeon;
        PreparedSave.Apply(game.Host, last);

        Win(game, last);
        // A win in an early world after the last one must not set the progress back.
        Win(game, 0);
        game.Restart();
        game.GoHome();

        DungeonSave progress = DataManager.Save.Dungeon;
        IReadOnlyList<UIMapItem> gates = Scenes.Find<UIMiniMapPanel>()!.Items;
        Assert.Equal((last + 1, last + 1), (progress.CurrentDungeon, Backdrop.WorldOf(progress.CurrentDungeon)));
        Assert.All(gates.SkipLast(1), gate => Assert.True(gate.IsPlayable));
        Assert.Equal(UIMapItem.COMING_SOON, gates[^1].DungeonId);

        game.StartRun();
        // The last gate is the one that is coming soon, so a new run starts at the gate before it.
        Assert.Equal(gates[^2].DungeonId, DataManager.Save.DungeonSession.CurrentDungeon);
    }

    [Fact]
    public void Raids_stay_as_hard_as_in_the_last_world()
    {
        // Both games use the same bot seed and hall levels, so a difference in the lines can come
        // from the won campaign alone.
        string[] before = DescribeRaid(hasWon: false);

        Assert.NotEmpty(before);
        Assert.Equal(before, DescribeRaid(hasWon: true));
    }

    private static string[] DescribeRaid(bool hasWon)
    {
        using HeadlessGame game = new(new HostOptions());
        PreparedSave.Apply(game.Host, DataManager.Base.Dungeon.Worlds.Last().Dungeon);
        if (hasWon)
            PreparedSave.WinCampaign();
        HallVisits.SetLevels(10);
        game.GoHome();

        IReadOnlyList<ActorBase> defenders = game.StartRaid(new Bot(BotProfile.Careful, seed: 1)).GetEnemySpawnHandler().Enemies;
        // Defenders appear some time after the raid starts; reading earlier would give an empty
        // list.
        game.Host.RunUntil(() => defenders.Count > 0);
        return [.. defenders.Select(static enemy => $"{enemy.Object.TemplateId}: {enemy.HealthHandler!.GetMaxHP()} health, {enemy.GetStatValue(StatKey.Dmg)} damage")];
    }

    private static void Win(HeadlessGame game, int dungeon)
    {
        game.StartRunAt(30, dungeon);
        IReadOnlyList<ActorBase> enemies = HeadlessGame.Battle!.GetEnemySpawnHandler().Enemies;
        FlowGroup blows = new();
        // Once a second the first activated enemy loses its health, so the win does not depend on
        // the bot's skill.
        blows.Every(1, () => enemies.FirstOrDefault(static enemy => enemy.IsActivated)?.HealthHandler!.SetHealth(0));

        Assert.Equal(30, game.Play(new Bot(BotProfile.Careful, seed: 1)).StagesCleared);
        blows.Stop();
        game.LeaveResult();
    }
}
