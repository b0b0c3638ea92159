using Game.Data;
using Game.Meta;
using Play;
using static Game.Tests.Gear.GearFixture;

namespace Game.Tests.Progression;

public sealed class MineTests : IDisposable
{
    /// <summary>The letters stand for the first rows of the table, in this order.</summary>
    private const string Kinds = "#.SoOg";

    private readonly ProgressionFixture game = new();

    private DigService Mine => game.Get<DigService>();

    private QuagmireGameSave Save => game.Get<QuagmireGameSave>();

    [Theory]
    [InlineData(EQuagmireBooster.Hoek, 1, 6, 1)]
    [InlineData(EQuagmireBooster.Hoek, 2, 5, 0)]
    [InlineData(EQuagmireBooster.Hoek, 1, 5, null)]
    [InlineData(EQuagmireBooster.Hoek, 5, 6, null)]
    [InlineData(EQuagmireBooster.Hoek, 2, 6, null)]
    [InlineData(EQuagmireBooster.Bomb, 2, 6, 5)]
    [InlineData(EQuagmireBooster.Bomb, 1, 6, null)]
    [InlineData(EQuagmireBooster.Drill, 2, 6, 6)]
    [InlineData(EQuagmireBooster.Drill, 2, 7, null)]
    public void A_tool_breaks_its_shape_for_one_unit_or_is_refused_for_free(EQuagmireBooster booster, int x, int y, int? broken)
    {
        Lay("##.###", "##O###");
        double units = Owned(booster.GetResource());

        DigResult? result = Mine.Dig(QuagmireBoosterShape.All[(int)booster], new GridCell(x, y));

        Assert.Equal(broken, result?.Hits.Count(block => block.Hp < 1));
        Assert.Equal(broken == null ? units : units - 1, Owned(booster.GetResource()));
        Assert.Equal(booster, booster.GetResource().GetBooster());
    }

    [Fact]
    public void The_loot_of_a_block_is_paid_once_with_the_multiplier_and_saved_with_the_broken_block()
    {
        game.Get<TechnologySave>().Tree.Skills[0].CurrentLevel = 4;
        Lay("#g.###");
        game.Restart();

        Mine.Dig(QuagmireBoosterShape.Pick, new GridCell(1, 6));
        game.Restart();

        Assert.Null(Mine.Dig(QuagmireBoosterShape.Pick, new GridCell(1, 6)));
        Assert.InRange(Owned(EResource.Gold), 60, 61);
    }

    [Fact]
    public void A_gap_in_the_bottom_row_adds_rows_until_a_block_lies_under_it()
    {
        Lay("##.###");

        DigResult result = Mine.Dig(QuagmireBoosterShape.Drill, new GridCell(2, 6))!;

        Assert.Equal(6 + result.AddedRows, Mine.Depth);
        Assert.Equal(0, Mine.Blocks.Single(block => block.Pos.X == 2).Pos.Y);
        Assert.All(Mine.Blocks, block => Assert.True(block.Pos.IsInside));
    }

    [Fact]
    public void A_full_grid_gets_a_gap_and_a_bot_always_has_a_move()
    {
        Lay();

        Assert.Equal(5, Mine.Blocks.Count(block => block.Pos.Y == 6));
        Assert.Equal(1500, Digger.DigOn(Mine, 1500));
        Assert.True(Mine.Depth > 300);
    }

    [Theory]
    [InlineData(7, 0)]
    [InlineData(100, 0)]
    [InlineData(101, 1)]
    [InlineData(1601, 5)]
    [InlineData(10_000, 5)]
    public void A_layer_begins_below_its_height(int height, int band) => Assert.Equal(band, game.Get<QuagmireTable>().FindIndexHeight(height));

    [Theory]
    [InlineData(0, 45 * 360 - 10, 5, 10)]
    [InlineData(0, 45 * 360, 50, -1)]
    [InlineData(2, 55 * 360, 60, -1)]
    public void The_time_while_the_game_was_closed_fills_the_picks_to_the_researched_limit_or_adds_none(int storageLevel, int seconds, int picks, int cooldown)
    {
        game.Get<TechnologySave>().Tree.Skills.Add(new TechSkillSave { Id = 1, CurrentLevel = storageLevel });
        game.Restart(seconds);

        Assert.Equal((picks, cooldown), (Owned(EResource.Hoek), game.Get<QuagmireServices>().TimeCooldownRecharge));
    }

    [Fact]
    public void One_pick_is_recharged_per_interval_up_to_the_limit()
    {
        game.Pass(359);
        Assert.Equal(5, Owned(EResource.Hoek));
        game.Pass(1);
        Assert.Equal(6, Owned(EResource.Hoek));

        Give("Hoek;100");
        game.Pass(1000);
        DataManager.Save.Resources.TryPay(EResource.Hoek, 1);
        game.Pass(359);
        Assert.Equal(49, Owned(EResource.Hoek));
    }

    [Fact]
    public void A_band_without_blocks_adds_seven_rows_and_an_interval_of_0_recharges_nothing()
    {
        game.Dispose();
        using Host host = new();
        DatabaseManager tables = new();
        App.Startup.AddTables(tables);
        tables.LoadDatabase(new TableSource(file => file == "Quagmire"
            ? "Id\tType\tReward\tHp\tMaxHeight\tWeight\tIcon\n0\tNull\t\t0\t10\t1\t"
            : TableSource.Shipped.Read(file)?.Replace("Time_Recharge_Energy", "Time_Recharge_Hoek\t0\nTime_Recharge_Energy")));
        tables.Join(host);
        host.Add<DataFeatures>();
        App.Startup.AddSaves(host, host.Add(new DatasaveManager(host, new MemoryStorage())));
        host.Add<PlayerContext>();
        QuagmireServices supply = host.Add<QuagmireServices>();

        supply.OnStart();
        UtcClock.Set(UtcClock.Now.AddDays(3));
        supply.OnUpdate();

        Assert.Equal((5, -1), (Owned(EResource.Hoek), supply.TimeCooldownRecharge));
        Assert.Equal(7, host.Add<DigService>().Dig(QuagmireBoosterShape.Bomb, new GridCell(0, 0))!.AddedRows);
    }

    [Fact]
    public void Each_tool_has_two_refills_a_day()
    {
        QuagmireServices supply = game.Get<QuagmireServices>();

        Assert.Equal([1, 1, 0], Enumerable.Range(0, 3).Select(_ => supply.RefillByAd(EQuagmireBooster.Hoek).Count));
        Assert.Equal((25, 2), (Owned(EResource.Hoek), supply.AdsLeft(EQuagmireBooster.Bomb)));
        DataManager.Save.NextDay();
        Assert.Equal(2, supply.AdsLeft(EQuagmireBooster.Hoek));
    }

    public void Dispose() => game.Dispose();

    /// <summary>Sets the top rows as given and fills the rest with earth.</summary>
    private void Lay(params string[] rows)
    {
        Save.Grids =
        [
            .. from cell in GridCell.All
               let row = game.Get<QuagmireTable>().Require(Kinds.IndexOf((rows.ElementAtOrDefault(6 - cell.Y) ?? "######")[cell.X]))
               where row.Type != EQuagmire.Null
               select new QuagmireCellSave { Id = row.Id, Type = row.Type, Hp = row.Hp, Pos = cell },
        ];
        Save.Save();
    }
}
