using System.Numerics;
using Game.App;
using Game.Data;
using Game.Meta;
using Game.Modes;
using Play;

namespace Game.Tests.Modes;

public sealed class TowerHallRulesTests : IDisposable
{
    private readonly MemoryStorage files = new();
    private Host host;

    public TowerHallRulesTests() => host = Startup.Start(new HostOptions { Storage = files });

    private TowerHallModeService Hall => host.Get<TowerHallModeService>();

    private TowerHallMapSave Map => host.Get<TowerHallMapSave>();

    private static ResourcesSave Wallet => DataManager.Save.Resources;

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_construction_is_paid_started_finished_and_rewarded_once()
    {
        List<string> events = [];
        Hall.OnBuildingDone += building => events.Add($"{building} done");
        Hall.OnChangeProgressMission += (mission, progress) => events.Add($"{mission} {progress}");
        Hall.OnClaimMission += mission => events.Add($"{mission} claimed");
        Assert.False(Hall.StartBuild(EBuilding.Hall));
        Give(EResource.Gold, 500);

        Assert.Equal((true, false), (Hall.StartBuild(EBuilding.Hall), Hall.StartBuild(EBuilding.Hall)));
        Assert.Equal((false, false, null), (Hall.FinishWork(EBuilding.Hall), Hall.StartUpgrade(EBuilding.Hall), Hall.ClaimMission(ETowerHallMission.BuildHall)));
        Pass(TimeSpan.FromSeconds(10));
        Assert.Equal((true, false), (Hall.FinishWork(EBuilding.Hall), Hall.FinishWork(EBuilding.Hall)));

        Assert.NotNull(Hall.ClaimMission(ETowerHallMission.BuildHall));
        Assert.Null(Hall.ClaimMission(ETowerHallMission.BuildHall));
        Assert.Equal(["Hall done", "BuildHall 1", "BuildHall claimed"], events);
        Assert.Equal((300, 50, 1), (Wallet.GetResource(EResource.Gold), Wallet.GetResource(EResource.Gem), Map.GetBuilding(EBuilding.Hall).Level));
    }

    [Fact]
    public void Work_that_ends_while_the_game_is_closed_counts_for_its_mission_and_produces_from_its_end()
    {
        Give(EResource.Gold, 200);
        Assert.False(Hall.HasIdleClaimable(EBuilding.SteelQuarry));
        Hall.StartBuild(EBuilding.SteelQuarry);

        Restart(TimeSpan.FromMinutes(35));

        Assert.Equal("Steel 3", string.Join(' ', Hall.PreviewIdle(EBuilding.SteelQuarry)));
        Assert.NotNull(Hall.ClaimMission(ETowerHallMission.BuildSteelQuarry));
    }

    [Fact]
    public void A_time_reduction_costs_gems_and_is_refused_after_the_end()
    {
        HallVisits.SetLevels(2);
        Give(EResource.Gold, 1800);
        Give(EResource.Steel, 450);
        Give(EResource.Gem, 100);
        Hall.StartUpgrade(EBuilding.Hall);

        Assert.True(Hall.ReduceTimeByGem(EBuilding.Hall) && Hall.ReduceTimeByAd(EBuilding.Hall));
        Assert.Equal(0.5f, Hall.ProgressOf(EBuilding.Hall));

        // Half of a reduction is left, for half of the price.
        Pass(TimeSpan.FromMinutes(15));
        Assert.Equal((TimeSpan.FromMinutes(5), 10), (Hall.ReductionOf(EBuilding.Hall), Hall.PriceOfReduction(EBuilding.Hall).Value));
        Assert.True(Hall.ReduceTimeByGem(EBuilding.Hall));
        Assert.False(Hall.ReduceTimeByGem(EBuilding.Hall));
        Assert.Equal(70, Wallet.GetResource(EResource.Gem));
    }

    [Theory]
    [InlineData(9, 0, 0, false, 0)]
    [InlineData(25, 0, 0, false, 2)]
    [InlineData(25, 0, 0.25f, true, 5)]
    [InlineData(24 * 60, 0, 0, false, 72)]
    [InlineData(24 * 60, 0.5f, 0, false, 108)]
    public void Output_comes_in_whole_batches_up_to_the_maximum_time(int minutes, float moreTime, float moreOutput, bool isDoubled, int batches)
    {
        double gold = batches * host.Get<BuildingTable>().Require(EBuilding.Hall).LevelAt(1).Properties.OfType<IdleResourceProperty>().First().IdleResource.Data!.ValueLoot;
        HallVisits.SetLevels(1);
        host.Get<PlayerContext>().PlayerData.Stats.SetBaseValue(StatKey.ResourceIdleTime, moreTime).SetBaseValue(StatKey.IncreaseAllResourceIdle, moreOutput);
        Pass(TimeSpan.FromMinutes(minutes));

        Hall.ClaimIdle(EBuilding.Hall, isDoubled);

        Assert.Null(Hall.ClaimIdle(EBuilding.Hall, isDoubled));
        Assert.Equal(gold, Wallet.GetResource(EResource.Gold));
        Assert.Equal(gold / (1 + moreOutput), host.Get<AchievementService>().ProgressOf(EAchievement.IdleGold));
    }

    [Fact]
    public void Three_steps_of_research_raise_the_maximum_time_by_whole_minutes()
    {
        host.Get<PlayerContext>().PlayerData.Stats.SetBaseValue(StatKey.ResourceIdleTime, 0.3f);

        Assert.Equal(56160, new MaxIdleTimeProperty(43200).MaxTime);
    }

    [Fact]
    public void An_output_that_an_upgrade_brings_counts_from_that_upgrade()
    {
        HallVisits.SetLevels(4);
        Give(EResource.Gold, 5000);
        Give(EResource.Steel, 1250);
        Pass(TimeSpan.FromDays(3));
        Hall.StartUpgrade(EBuilding.Hall);

        Restart(TimeSpan.FromHours(13));
        Assert.DoesNotContain(Hall.PreviewIdle(EBuilding.Hall), static loot => loot.Data is EquipmentData);
        Pass(TimeSpan.FromHours(2));

        Assert.Equal(2, Hall.ClaimIdle(EBuilding.Hall, isDoubled: true)!.Count(static loot => loot.Data is EquipmentData));
    }

    [Fact]
    public void A_level_beyond_the_table_counts_as_the_last_and_caps_the_steel()
    {
        HallVisits.SetLevels(99);
        Give(EResource.Gold, 1_000_000);
        Give(EResource.Steel, 1_000_000);

        Assert.Equal(6000, Wallet.GetResource(EResource.Steel));
        Assert.Equal((false, true), (Hall.StartUpgrade(EBuilding.SteelQuarry), Hall.HasNotify));
        (Map.PlayFreeLeft, Map.PlayAdLeft) = (0, 0);
        Assert.False(Hall.HasNotify);
    }

    [Fact]
    public void Visits_with_gaps_a_wrong_clock_and_a_restored_save_get_what_the_table_says() => Assert.Null(new HallCalendar(seed: 2, isTroubled: true).Run(days: 19));

    [Theory]
    [InlineData(2, 2, 2)]
    [InlineData(99, 5, 99)]
    public void An_opponent_is_modelled_on_the_player(int dungeon, int lowest, int highest)
    {
        HallVisits.SetLevels(4);
        DataManager.Save.Dungeon.CurrentDungeon = dungeon;
        DataManager.Save.Dungeon.Save();

        foreach (OpponentData opponent in Enumerable.Range(0, 40).Select(static _ => OpponentData.CreateRandom()))
        {
            Assert.InRange(opponent.CurrentDungeon, lowest, highest);
            Assert.True(DataManager.Base.Dungeon.Has(opponent.CurrentDungeon));
            Assert.Equal(4, opponent.MapSave.GetBuilding(EBuilding.Hall).Level);
            Assert.InRange(opponent.MapSave.Defense.Level, 1, 4);
            Assert.InRange(opponent.MapSave.Defense.MinionPosition.Count, 3, 5);
        }
    }

    [Theory]
    [InlineData("Building", "SteelQuarry\t4\t", "SteelQuarry\t5\t", "5 stands where 4 should")]
    [InlineData("Building", "Buff;3", "Bluff;3", "is no known property")]
    [InlineData("Building", "Buff;3", "BuildingTime;3", "needs a Buff")]
    [InlineData("Building", "Minion;(Enemy0,Enemy24,Enemy22);3;8", "Buff;1", "needs a Minion")]
    [InlineData("Building", "MaxTime;43200", "BuildingTime;1", "needs a MaxTime")]
    [InlineData("Building", "\tHall\t10\t", "\tHall\t11\t", "level 11 has no look")]
    [InlineData("Building", "Enemy22);3;8", "Enemy22);21;8", "outside 3 to 20")]
    [InlineData("Building", "Gold;800|Steel;120", "Gold;800|Steel;601", "only 600 can be stored")]
    [InlineData("EnemySkin", "Enemy24\t", "Enemy46\t", "Enemy24 has no row in EnemySkin")]
    public void The_content_check_names_a_wrong_building(string table, string right, string wrong, string message)
    {
        DatabaseManager tables = new();
        Startup.AddTables(tables);

        IReadOnlyList<TableProblem> problems = TableCheck.Run(tables, TableSource.Shipped.Replacing(table, right, wrong), static (_, _) => true);

        Assert.Contains(problems, problem => problem.Message.Contains(message, StringComparison.Ordinal));
    }

    [Fact]
    public void A_required_building_is_read_from_type_and_level()
    {
        Assert.Equal(new BuildingRequire(EBuilding.SteelQuarry, 4), BuildingRequire.Parse("SteelQuarry;4"));
        Assert.Throws<FormatException>(static () => BuildingRequire.Parse("SteelQuarry"));
    }

    [Fact]
    public void The_grid_refuses_a_footprint_on_taken_cells_or_beyond_its_edge()
    {
        TowerMapGrid grid = new(width: 4, height: 2, cellSize: 2, origin: new Vector2(10, 0));
        grid.SetType(new Vector2(10.5f, 0.5f), (2, 1), ETowerNode.Built);

        Assert.Equal([false, true, false], new[] { 12, 14, 16 }.Select(x => grid.CanBuildHere(new Vector2(x, 0), (2, 2))));
    }

    private static void Give(EResource resource, double amount) => Rewards.Grant(LootParams.Of(resource, amount));

    private static void Pass(TimeSpan time) => UtcClock.Set(UtcClock.Now + time);

    private void Restart(TimeSpan later)
    {
        DateTime then = UtcClock.Now + later;
        host.Frame();
        host.Dispose();
        host = Startup.Start(new HostOptions { Storage = files, UtcStart = then });
        DataManager.Save.FixData();
    }
}
