using System.Security.Cryptography;
using System.Text;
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
    public async Task Each_time_that_the_disk_is_full_is_reported_once()
    {
        await using TestSite site = new();
        List<string> warnings = [];
        await using Store store = await Store.Open(new SqliteDatabase(site.File), site.Time, GuildLimits.Default, warnings.Add);
        using SqliteConnection disk = new($"Data Source={site.File};Pooling=False");

        for (int time = 1; time <= 2; time++)
        {
            // Like a full disk, this stops only transactions that write something.
            disk.Execute("CREATE TRIGGER full BEFORE UPDATE ON servers BEGIN SELECT RAISE(FAIL, 'database or disk is full'); END");
            for (int round = 0; round < 3; round++)
            {
                await store.Maintain();
                Assert.False(await store.IsHealthy());
            }

            Assert.Equal(time, warnings.Count);
            disk.Execute("DROP TRIGGER full");
            await store.Maintain();
            Assert.True(await store.IsHealthy());
        }
    }

    [Fact]
    public async Task A_file_has_one_server_and_only_its_owner_reads_it()
    {
        await using TestSite site = new();
        await site.Server();

        await Assert.ThrowsAsync<IOException>(() => Store.Open(new SqliteDatabase(site.File), site.Time, GuildLimits.Default, static _ => { }));
        if (OperatingSystem.IsWindows())
            return;

        foreach (string file in Directory.GetFiles(site.Folder))
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
    }

    /// <summary>Earlier versions sent the account's key, and the database kept its hash.</summary>
    [Fact]
    public async Task A_player_with_a_former_key_keeps_the_place_and_only_the_owner_can_take_it_over()
    {
        await using TestSite site = new();
        using RawClient ada = await site.Join("ada");
        string guild = await ada.Found("Foxes");
        string hash = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(RawClient.KeyOf("ada"))));
        using (SqliteConnection database = new($"Data Source={site.File};Pooling=False"))
            database.Execute("UPDATE players SET key_hash = @hash, public_key = ''", new { hash });

        using RawClient other = await site.Open();
        Hello genuine = other.Greeting("ada"), elsewhere = PlayerKey.Greet("ada", RawClient.KeyOf("ada"), "other.example.org", isForeground: true);
        Hello thief = PlayerKey.Greet("ada", "key-of-thief", GuildAddress.Local, isForeground: true);
        foreach (Hello forged in (Hello[])[thief, thief with { FormerKey = genuine.FormerKey }, thief with { FormerKey = elsewhere.FormerKey }])
            Assert.Equal(GuildFailures.ForeignKey, (await other.Ask(forged)).Message);

        await other.Do(genuine);
        Assert.Equal(guild, (await other.Read<Member>(ENode.Member, "ada"))!.GuildId);
        using RawClient again = await site.Open();
        Assert.Equal(EOutcome.Refused, (await again.Ask(thief)).Outcome);
        await again.Do(genuine);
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
