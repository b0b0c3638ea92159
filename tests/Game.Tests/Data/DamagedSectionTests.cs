using System.Text;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Game.Data;
using Play;

namespace Game.Tests;

/// <summary>Whole sections that are damaged, and the save of the first version.</summary>
public sealed partial class DamagedSectionTests
{
    private static readonly Lazy<IReadOnlyDictionary<string, string>> Full = new(static () => new WrongSaveValues().Sections);

    [Theory]
    [InlineData("cut")]
    [InlineData("emptied")]
    [InlineData("garbage")]
    [InlineData("wrong types")]
    [InlineData("unknown names")]
    public void A_damaged_section_costs_no_other_and_the_player_is_told(string damage)
    {
        Dictionary<string, string> sound = Read(Full.Value, out _);
        foreach ((string section, string json) in Full.Value)
        {
            Dictionary<string, string> found = Read(new Dictionary<string, string>(Full.Value) { [section] = Damage(json, damage) }, out IReadOnlyList<string> lost);
            found[section] = sound[section];
            Assert.Equal(sound, found);
            Assert.Equal(damage == "unknown names" ? [] : [section], lost);
        }

        using HeadlessGame game = new(new HostOptions { Storage = Files(Full.Value.ToDictionary(static one => one.Key, one => Damage(one.Value, damage))) });
        game.ResumeOrStartRun();
    }

    [Fact]
    public void A_save_of_the_first_version_is_kept_whole()
    {
        using Stream fixture = typeof(DamagedSectionTests).Assembly.GetManifestResourceStream("FirstVersion.json")!;
        Dictionary<string, string> first = JsonNode.Parse(fixture)!.AsObject().ToDictionary(static one => one.Key, static one => one.Value!.ToJsonString());

        using HeadlessGame game = HeadlessGame.WithTutorial(new HostOptions { Storage = Files(first) });
        game.Resume();

        DatasaveManager saves = DataManager.Save;
        Assert.Empty(saves.Lost);
        Assert.Equal((4321, 77), (saves.Resources.GetResource(EResource.Gold), saves.Resources.GetResource(EResource.Gem)));
        Assert.Equal((2000, EHero.FrozenHero, 6, 1), (saves.User.Experience, saves.User.Hero, saves.User.HeroSaves[EHero.NormalHero].Level, saves.User.HeroSaves[EHero.NormalHero].Star));
        Assert.Equal(
            [("RifleGun", 0, ERarity.Common, true), ("Kunai", 12, ERarity.Rare, false), ("BoneArmor", 3, ERarity.UnCommon, false)],
            saves.Inventory.Saves.Select(static item => (item.Id, item.Level, item.Rarity, item.IsEquipped)));
        Assert.True(saves.Dungeon.IsDungeonCleared(0));

        DungeonSessionSave run = saves.DungeonSession;
        Assert.Equal((1, 4, 0.5f), (run.CurrentDungeon, run.CurrentStage, run.CurrentHpPercent));
        Assert.Equal(150, Assert.IsType<ResourceData>(Assert.Single(run.GetLoots()).Data).Value);
        Assert.Contains(EBuff.AttackUp, run.BuffSession.Dungeon.BuffEquipped.Keys);
    }

    /// <summary>All sections as the game has them after loading.</summary>
    private static Dictionary<string, string> Read(IReadOnlyDictionary<string, string> sections, out IReadOnlyList<string> lost)
    {
        using SavedPlayer player = new(Files(sections));
        Dictionary<string, string> found = player.Saves.Capture()!;
        player.Saves.FixData();
        lost = [.. player.Saves.Lost];
        return found;
    }

    private static MemoryStorage Files(IReadOnlyDictionary<string, string> sections)
    {
        MemoryStorage files = new();
        foreach ((string key, string json) in sections)
            files.Write($"Save/{key}", Encoding.UTF8.GetBytes(json));
        return files;
    }

    private static string Damage(string json, string damage) => damage switch
    {
        "cut" => json[..(json.Length / 2)],
        "emptied" => "",
        "garbage" => "\u0001}{ 7 \uFFFD",
        "wrong types" => new JsonObject(JsonNode.Parse(json)!.AsObject().Where(static member => member.Key != "Key")
            .Select(static member => KeyValuePair.Create(member.Key, (JsonNode?)(member.Value is JsonArray ? 7 : new JsonArray(7))))).ToJsonString(),
        _ => Name().Replace(json, "\"Moonlight\""),
    };

    /// <summary>A value that may be an identifier.</summary>
    [GeneratedRegex("""(?<!"(Key|\$type)":)"[A-Z][A-Za-z]+"(?!:)""")]
    private static partial Regex Name();
}
