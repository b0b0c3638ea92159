using Dapper;
using Microsoft.Data.Sqlite;

namespace Guilds.Tests;

public sealed class DatabaseFileTests
{
    [Fact]
    public async Task A_damaged_embedded_file_is_set_aside_with_a_warning()
    {
        await using TestSite site = new();
        File.WriteAllText(site.File, new string('x', 5000));
        List<string> warnings = [];

        await using Store store = await Store.Open(new SqliteDatabase(site.File) { SetAside = warnings.Add }, site.Time, GuildLimits.Default, warnings.Add);

        Assert.Contains("damaged", Assert.Single(warnings));
        Assert.Equal(5000, new FileInfo(Directory.GetFiles(site.Folder, "*.damaged-*").Single()).Length);
        Assert.True(await store.IsHealthy());
    }

    [Fact]
    public async Task A_newer_schema_is_refused_and_left_untouched()
    {
        await using TestSite site = new();
        using (SqliteConnection newer = new($"Data Source={site.File};Pooling=False"))
            newer.Execute("CREATE TABLE migrations (number INTEGER PRIMARY KEY); INSERT INTO migrations VALUES (999)");
        byte[] before = File.ReadAllBytes(site.File);

        await Assert.ThrowsAsync<InvalidDataException>(() => site.Server());

        Assert.Equal(before, File.ReadAllBytes(site.File));
    }
}
