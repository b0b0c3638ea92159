using Game.Data;
using Game.Meta;

namespace Game.Tests.Meta;

public sealed class TrialListTests
{
    [Fact]
    public void Unknown_entries_are_skipped_with_one_log_line_each()
    {
        DatabaseManager tables = new();
        App.Startup.AddTables(tables);
        tables.LoadDatabase(new TableSource(static file => file == "GeneralConfig"
            ? $"{TableSource.Shipped.Read(file)}[HeroTries]Tries\t42;2\n[GunTrial]Tries\tnail;26"
            : TableSource.Shipped.Read(file)));
        using SavedPlayer player = new(new MemoryStorage(), tables: tables);
        GunTrialSaves guns = player.Saves.Get<GunTrialSaves>();

        player.Saves.FixData();

        Assert.Equal((EHero.FrozenHero, 26, 26), (player.Saves.TryHero.GetRecommendHero(), guns.GetRecommendGun(), guns.GetRecommendGun()));
        Assert.Equal(2, player.Warnings.Count(line => line.Contains("in the trial list")));
    }
}
