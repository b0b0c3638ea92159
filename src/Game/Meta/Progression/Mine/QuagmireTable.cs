using Game.Data;

namespace Game.Meta;

/// <summary>The kinds of cell of the mine, in bands by depth.</summary>
public sealed class QuagmireTable : DataTable<int, QuagmireEntity>
{
    private List<QuagmireGroupHeight> bands = [];

    public IReadOnlyList<QuagmireGroupHeight> Bands => bands;

    /// <summary>A band begins just below its own maximum. The first band also covers all heights above.</summary>
    public int FindIndexHeight(int currentHeight)
    {
        int passed = 0;
        while (passed < bands.Count && bands[passed].MaxHeight < currentHeight)
            passed++;
        return Math.Max(passed - 1, 0);
    }

    public QuagmireGroupHeight GetGroup(int currentHeight) => bands[FindIndexHeight(currentHeight)];

    /// <summary>An id that the table has dropped gives row 0.</summary>
    public QuagmireEntity GetById(int id) => Get(id) ?? Require(0);

    protected internal override void Link(TableReader reader)
    {
        bands = [];
        foreach (QuagmireEntity row in Rows)
        {
            int lastHeight = bands.LastOrDefault()?.MaxHeight ?? 0;
            if (bands.Count == 0 || row.MaxHeight != lastHeight)
                bands.Add(new QuagmireGroupHeight(lastHeight, row.MaxHeight, []));

            row.Band = bands.Count - 1;
            bands[^1].Quagmires.Add(row);
        }
    }

    protected internal override void Check(TableCheck check)
    {
        check.RequireRun(Rows, static row => row.Id, first: 0);
        foreach (QuagmireEntity row in Rows)
        {
            check.Require(row, row.Type == EQuagmire.Null || row.Hp > 0, "a block needs hit points");
            check.Require(row, row.Reward == null || row.Icon != "", "a find needs an icon");
        }

        foreach ((int min, int max, List<QuagmireEntity> rows) in bands)
        {
            check.Require(rows[0], max > min, "the bands must follow each other by depth");
            check.Require(rows[0], rows.Exists(static row => row is { Type: not EQuagmire.Null, Weight: > 0 }), "this band has no blocks");
        }
    }
}
