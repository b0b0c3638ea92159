/*
 * Puts JSON with wrong values into a storage in memory, starts the game or only its save manager
 * on it, and checks what survives. Put has to run before the start, as the sections are read then,
 * and Get shows the raw text that was written back. Some tests use SavedPlayer or the whole game,
 * others a host with just a general section and Fragile, which throws on demand.
 */
using System.Text;
using System.Text.Json.Nodes;
using Game.Data;
using Play;

namespace Game.Tests;

/// <summary>Saves that are valid JSON and hold a wrong value.</summary>
public sealed class WrongSaveValueTests
{
    private const string Rifle = """{"IdSave":1,"Id":"RifleGun","Rarity":"Rare"}""";

    /// <summary>
    /// xUnit creates the class anew for each case, so each starts with empty files, while several
    /// players within one test share them.
    /// </summary>
    private readonly MemoryStorage files = new();

    /// <summary>
    /// One item is no object at all, the other has text where a number belongs.
    /// </summary>
    [Theory]
    [InlineData("null")]
    [InlineData("""{"IdSave":2,"Id":"Kunai","Level":"high"}""")]
    public void A_bad_item_costs_only_itself_and_is_reported_unless_the_backup_is_good(string item)
    {
        string damaged = $$"""{"Saves":[{{item}},{{Rifle}}]}""";
        Put("Inventory", damaged);
        using (SavedPlayer player = new(files))
        {
            // Without a backup the sound rifle is kept, and the section is still named in Lost
            // because something was dropped.
            Assert.Equal(ERarity.Rare, Assert.Single(player.Saves.Inventory.Saves).Rarity);
            Assert.Equal(["Inventory"], player.Saves.Lost);
        }

        // The first player may have rewritten the file when it closed, so the damage is put back.
        Put("Inventory", damaged);
        Put("Inventory.backup", $$"""{"Saves":[{{Rifle}},{"IdSave":2,"Id":"Kunai"}]}""");
        using SavedPlayer restored = new(files);
        // A good backup wins over the partly readable file: both of its items are there and
        // nothing is reported lost.
        Assert.Equal((2, 0), (restored.Saves.Inventory.Saves.Count, restored.Saves.Lost.Count));
    }

    [Fact]
    public void An_unknown_member_is_logged_and_written_back_until_the_game_changes_it()
    {
        Put("Inventory", """{"Saves":[{"IdSave":1,"Id":"Kunai","Rarity":"Mythic"},{"IdSave":2,"Id":"Kunai","Rarity":"Epic"}]}""");
        Put("User", """{"Hero":"DragonHero","TryHeroCurrent":"DragonHero"}""");
        using (SavedPlayer player = new(files))
        {
            // The item with the unknown rarity is hidden from the game, and the unknown hero is
            // replaced by NormalHero while playing.
            Assert.Equal((ERarity.Epic, EHero.NormalHero), (Assert.Single(player.Saves.Inventory.Saves).Rarity, player.Saves.User.Hero));
            Assert.Contains(player.Warnings, line => line.Contains("DragonHero"));
            player.Saves.User.SetTryHero(EHero.NinjaHero);
        }

        // The hidden item is written after the known ones, hence Epic before Mythic although the
        // file had them the other way round.
        Assert.Equal(["Epic", "Mythic"], Get("Inventory")["Saves"]!.AsArray().Select(item => (string?)item!["Rarity"]));
        // Hero was not touched and keeps its unknown name; TryHeroCurrent was set by the game, so
        // the new value replaces the old text.
        Assert.Equal(("DragonHero", "NinjaHero"), ((string?)Get("User")["Hero"], (string?)Get("User")["TryHeroCurrent"]));
    }

    /// <summary>
    /// A good backup gives 7. If both files throw, the section starts afresh with 0 and is listed
    /// in Lost, so an expected 0 also stands for lost.
    /// </summary>
    [Theory]
    [InlineData(Fragile.ThrowsWhenFilled, 7, 7)]
    [InlineData(Fragile.ThrowsWhenRepaired, 7, 7)]
    [InlineData(Fragile.ThrowsWhenFilled, Fragile.ThrowsWhenFilled, 0)]
    [InlineData(Fragile.ThrowsWhenRepaired, Fragile.ThrowsWhenRepaired, 0)]
    public void A_section_that_throws_is_treated_as_a_damaged_file(int stored, int backup, int expected)
    {
        Put("Fragile", $$"""{"Value":{{stored}}}""");
        Put("Fragile.backup", $$"""{"Value":{{backup}}}""");
        using Host host = new();
        DatasaveManager saves = host.Add(new DatasaveManager(host, files));
        saves.Add<GeneralSave>();
        saves.Add<Fragile>();

        saves.LoadData();
        saves.FixData();

        Assert.Equal((expected, expected == 0), (saves.Get<Fragile>().Value, saves.Lost.Contains("Fragile")));
    }

    [Theory]
    [InlineData(Fragile.ThrowsWhenFilled)]
    [InlineData(Fragile.ThrowsWhenRepaired)]
    public void A_cloud_copy_with_a_section_that_throws_changes_neither_the_save_nor_the_date(int value)
    {
        using Host host = new(new HostOptions { UtcStart = null });
        DatasaveManager saves = host.Add(new DatasaveManager(host, files));
        saves.Add<GeneralSave>();
        saves.Add<Fragile>();
        saves.LoadData();
        saves.FixData();

        // The general section is valid by itself, so applying sections one by one would already
        // move the clock to 2500 before Fragile throws.
        Dictionary<string, string> copy = new() { ["General"] = """{"LatestDate":"2500-01-01T00:00:00Z"}""", ["Fragile"] = $$"""{"Value":{{value}}}""" };
        Assert.False(saves.Restore(copy));
        // Restore is all or nothing: the value is still 0 and the clock has not moved.
        Assert.Equal((0, true), (saves.Get<Fragile>().Value, UtcClock.Now.Year < 2500));

        // The same copy with a sound value is accepted, so the refusal was due to Fragile alone,
        // and this time the date moves the clock.
        copy["Fragile"] = """{"Value":7}""";
        Assert.True(saves.Restore(copy));
        Assert.Equal((7, 2500), (saves.Get<Fragile>().Value, UtcClock.Now.Year));
    }

    [Theory]
    [InlineData("LatestDate")]
    [InlineData("LastTimeOut")]
    public void The_last_date_of_the_calendar_in_a_save_is_not_taken_for_today(string name)
    {
        Put("General", $$"""{"{{name}}":"9999-12-31T23:59:59Z"}""");

        using Host host = new(new HostOptions { UtcStart = null });
        DatasaveManager saves = host.Add(new DatasaveManager(host, files));
        saves.Add<GeneralSave>();
        saves.LoadData();
        saves.FixData();
        // One frame runs before the check, which expects the date to lie within an hour of the
        // system clock.
        host.Frame();

        Assert.InRange(saves.General.LatestDate, DateTime.UtcNow.AddHours(-1), DateTime.UtcNow.AddHours(1));
    }

    [Fact]
    public void The_game_reaches_a_battle_whatever_single_value_is_wrong()
    {
        WrongSaveValues check = new();
        WrongSaveValues.Case[] cases = [.. check.Cases];
        // The fixed seed picks the same sixteen cases in each run as long as the list of cases
        // stays the same, so a failure can be repeated.
        new Random(1).Shuffle(cases);

        Assert.Empty(check.Run(cases.Take(16)));
    }

    /// <summary>
    /// In the first case the Epic Kunai beats the one without a rarity. In the second no known gun
    /// is left, as BoneArmor is not one, so the player gets a new gun. Its number is 8 because the
    /// unknown gun still holds 7.
    /// </summary>
    [Theory]
    [InlineData("""{"IdSave":1,"Id":"Kunai"},{"IdSave":2,"Id":"Kunai","Rarity":"Epic"}""", 2)]
    [InlineData("""{"IdSave":1,"Id":"BoneArmor","IsEquiped":true}""", 8)]
    public void A_player_whose_worn_gun_is_unknown_wears_the_best_of_the_others(string others, int expected)
    {
        Put("Inventory", $$"""{"Saves":[{"IdSave":7,"Id":"MoonGun","Level":2147483647,"IsEquiped":true},{{others}}]}""");

        using Host host = App.Startup.Start(new HostOptions { Storage = files });

        EquippableItem gun = host.Get<PlayerContext>().PlayerData.EquipmentHandler!.GetEquipment(EEquipment.MainWeapon)!;
        Assert.Equal(expected, gun.IdSave);
    }

    private void Put(string name, string json) => files.Write($"Save/{name}", Encoding.UTF8.GetBytes(json));

    /// <summary>
    /// Parsing the stored text directly shows names that the game itself cannot read as enum
    /// members.
    /// </summary>
    private JsonNode Get(string name) => JsonNode.Parse(files.Read($"Save/{name}"))!;

    /// <summary>
    /// The name given to the base is the one used for the file, the backup and the entry in Lost.
    /// </summary>
    private sealed class Fragile() : BaseDatasave("Fragile")
    {
        /// <summary>
        /// The two values differ so that each fails in just one step: -1 throws in Complete, and -2
        /// passes Complete and throws in Fix. The default of 0 passes both.
        /// </summary>
        public const int ThrowsWhenFilled = -1;
        public const int ThrowsWhenRepaired = -2;

        public int Value { get; set; }

        public override void Fix() => ArgumentOutOfRangeException.ThrowIfEqual(Value, ThrowsWhenRepaired);

        protected internal override void Complete() => ArgumentOutOfRangeException.ThrowIfEqual(Value, ThrowsWhenFilled);
    }
}
