using Game.Data;

namespace Game.Tests;

public sealed class TableTests
{
    [Fact]
    public void A_table_needs_only_a_row_class()
    {
        // A bar separates the items of a list and a semicolon the parts of one item, so the reward
        // cell of Common holds two rewards.
        DatabaseManager tables = Read<ScrapyardTable>(
            "Id\tScrap\tTags\tReward",
            "Common\t5\tBoss|Range\tResource;Gold;7|Exp;3",
            "Epic\t60\t\t");

        ScrapyardTable table = tables.Get<ScrapyardTable>();
        Assert.Empty(tables.Problems);
        Assert.Equal([ERarity.Common, ERarity.Epic], table.Dictionary.Keys);
        // A key without a row gives null instead of throwing.
        Assert.Equal((5, 60, null), (table.Get(ERarity.Common)!.Scrap, table.Get(ERarity.Epic)!.Scrap, table.Get(ERarity.Rare)));
        Assert.Equal([ETag.Boss, ETag.Range], table.Rows[0].Tags);
        Assert.Equal(["Gold 7", "Exp;3"], [table.Rows[0].Reward[0].ToString(), table.Rows[0].Reward[1].Data!.GetParams()]);
        Assert.Empty(table.Rows[1].Reward);
    }

    /// <summary>
    /// A bad cell costs only that cell: 5x gives Scrap 0, while a bad tag or reward leaves Scrap at
    /// 5. A bar at the end counts as an empty, broken item. The last two rows have three and five
    /// cells instead of four, so no single column is named, yet the row is kept.
    /// </summary>
    [Theory]
    [InlineData("Common\t5x\t\t", "Common", "Scrap", 0)]
    [InlineData("Common\t5\tBos|Range\t", "Common", "Tags", 5)]
    [InlineData("Common\t5\t\tResource;Gold", "Common", "Reward", 5)]
    [InlineData("Common\t5\t\tResource;Golds;3", "Common", "Reward", 5)]
    [InlineData("Common\t5\t\tResource;Gold;3|", "Common", "Reward", 5)]
    [InlineData("Common\t5\t\tEquipment;Epic;4711", "Common", "Reward", 5)]
    [InlineData("Common\t5\t", "Common", null, 5)]
    [InlineData("Common\t5\t\t\t", "Common", null, 5)]
    public void A_broken_cell_gives_its_default_and_names_its_place(string row, string name, string? column, int scrap)
    {
        DatabaseManager tables = Read<ScrapyardTable>("Id\tScrap\tTags\tReward", row, "Epic\t60\t\t");

        // Single also makes sure that one mistake is not reported twice.
        TableProblem problem = Assert.Single(tables.Problems);
        Assert.Equal(("Scrapyard", 2, name, column), (problem.Table, problem.Line, problem.Row, problem.Column));
        Assert.Equal([scrap, 60], tables.Get<ScrapyardTable>().Rows.Select(entry => entry.Scrap));
    }

    /// <summary>
    /// Enum.Parse would accept both "Common,Epic" and "17", so the reader has to be stricter than
    /// that for keys.
    /// </summary>
    [Theory]
    [InlineData("Comon")]
    [InlineData("Common,Epic")]
    [InlineData("17")]
    [InlineData("")]
    public void A_row_without_a_key_is_left_out(string key)
    {
        DatabaseManager tables = Read<ScrapyardTable>("Id\tScrap\tTags\tReward", key + "\t5\t\t", "Common\t60\t\t");

        Assert.Equal(("Scrapyard", 2, "Id"), (tables.Problems.Single().Table, tables.Problems.Single().Line, tables.Problems.Single().Column));
        // The good row after the bad one is still read.
        Assert.Equal([60], tables.Get<ScrapyardTable>().Rows.Select(entry => entry.Scrap));
    }

    [Fact]
    public void A_row_that_its_table_cannot_take_is_left_out_and_an_empty_reward_stays_empty()
    {
        DatabaseManager tables = Read<GiftTable>("Id\tReward", "1\t", "2\tResource;Gold;5", "3\t");

        Assert.Equal([2], tables.Get<GiftTable>().Dictionary.Keys);
        Assert.Equal(["line 2: gives nothing", "line 4: gives nothing"], tables.Problems.Select(problem => $"line {problem.Line}: {problem.Message}"));
    }

    [Fact]
    public void A_feature_asks_for_a_level_or_a_price()
    {
        DatabaseManager tables = Read<GameFeatureTable>("Feature\tRequire", "Talent\tRequire;Level;4", "Guild\tRequire;Gem;50", "Quest\t");

        Assert.Empty(tables.Problems);
        // Quest has an empty cell and so no requirement. Both null parts print as nothing, which
        // leaves its two spaces.
        Assert.Equal(
            ["Talent Level 4", "Guild Gem 50", "Quest  "],
            tables.Get<GameFeatureTable>().Rows.Select(row => $"{row.Feature} {row.RequireUnlock?.Require} {row.RequireUnlock?.Value}"));
    }

    [Fact]
    public void A_broken_table_does_not_affect_other_tables()
    {
        DatabaseManager tables = new();
        tables.Add<EquipmentTable>();
        tables.Add<ScrapyardTable>();
        tables.Add<BotTable>();
        // Each table gets its own outcome: null stands for a missing file, Scrapyard has an
        // unknown column and a repeated key, and Bot is sound.
        tables.LoadDatabase(new TableSource(table => table switch
        {
            "Scrapyard" => "Id\tScraps\nCommon\t1\nCommon\t2",
            "Bot" => "Id\tName\n3\tWick",
            _ => null,
        }));

        Assert.Equal("Wick", tables.Bot.Get(3));
        Assert.Equal(1, tables.Get<ScrapyardTable>().Size);
        Assert.Contains(tables.Problems, problem => problem.ToString() == "Equipment.tsv: the file is missing");
        Assert.Contains(tables.Problems, problem => problem.ToString().StartsWith("Scrapyard.tsv, line 3 (Common): Common stands here a second time"));
    }

    [Fact]
    public void Reading_again_keeps_the_tables_and_replaces_their_rows()
    {
        string text = "Id\tName\n1\tWick";
        DatabaseManager tables = new();
        tables.Add<EquipmentTable>();
        tables.Add<BotTable>();
        // The table is taken before the first load, so the last check proves that loading refills
        // this same object.
        BotTable bots = tables.Bot;
        // The lambda captures the variable text, not its value, so the second load reads the
        // changed text.
        TableSource source = new(table => table == "Bot" ? text : null);

        tables.LoadDatabase(source);
        text = "Id\tName\n1\tMoth";
        tables.LoadDatabase(source);

        // Wick is gone, and using key 1 again is no duplicate, since the old rows are cleared.
        Assert.Equal(["Moth"], bots.Rows);
    }

    private static DatabaseManager Read<T>(params string[] lines)
        where T : DataTable, new()
    {
        DatabaseManager tables = new();
        tables.Add<T>();
        tables.Add<EquipmentTable>();
        // A table other than Equipment gets the given lines, so T should be the only other table
        // here.
        tables.LoadDatabase(new TableSource(table => table == "Equipment" ? "Id\tIdNum" : string.Join('\n', lines)));
        // The problems are removed in place from the manager's own list, so this relies on
        // Problems being a List.
        return With(tables, problem => problem.Table != "Equipment");
    }

    /// <summary>The empty equipment table of these tests lacks its columns.</summary>
    private static DatabaseManager With(DatabaseManager tables, Func<TableProblem, bool> isWanted)
    {
        ((List<TableProblem>)tables.Problems).RemoveAll(problem => !isWanted(problem));
        return tables;
    }

    /// <summary>
    /// The parameter names have to match the column names in the header.
    /// </summary>
    private sealed record ScrapyardEntity(ERarity Id, int Scrap, List<ETag> Tags, List<LootParams> Reward);

    private sealed class ScrapyardTable : DataTable<ERarity, ScrapyardEntity>;

    private sealed class Gift
    {
        public int Id { get; init; }

        /// <summary>
        /// The override of Add below reads Reward.Data, so Reward starts as an empty object and not
        /// as null.
        /// </summary>
        public LootParams Reward { get; init; } = new();
    }

    private sealed class GiftTable : DataTable<int, Gift, Gift>
    {
        /// <summary>
        /// The row enters the table only through the call with a key at the end; throwing before it
        /// leaves the row out and lets the reader go on.
        /// </summary>
        protected override void Add(Gift row, TableReader reader)
        {
            if (row.Reward.Data == null)
                throw new InvalidOperationException("gives nothing");

            Add(row.Id, row);
        }
    }

    private sealed class GameFeatureTable : DataTable<EFeature, GameFeatureEntity>;
}
