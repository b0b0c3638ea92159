using System.Collections;
using System.Numerics;
using System.Reflection;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Game.Data;
using Game.Modes;
using Game.Online;
using Play;

namespace Game.Tests;

/// <summary>A start of this version with the save of a later one, which has more of everything.</summary>
public sealed class LaterVersionTests
{
    [Fact]
    public void Whatever_a_later_version_has_added_comes_through_a_start_unchanged()
    {
        MemoryStorage files = new();
        LaterSave later = new();
        IReadOnlyDictionary<string, string> sections = new WrongSaveValues().Sections;
        using (SavedPlayer player = new(new MemoryStorage()))
            foreach (BaseDatasave section in player.Saves.Datasaves)
                files.Write($"Save/{section.Key}", Encoding.UTF8.GetBytes(later.AddTo(sections[section.Key], section)));

        using (HeadlessGame game = new(new HostOptions { Storage = files }))
        {
            game.Await("the home screen", static () => HeadlessGame.IsAtHome);
            game.Host.Run(5);
            Assert.Empty(DataManager.Save.Lost);
            DataManager.Save.SaveData();
        }

        string after = string.Concat(sections.Keys.Select(section => Encoding.UTF8.GetString(files.Read($"Save/{section}")!)));
        string lost = string.Join("\n", later.Added.Where(one => !after.Contains(one.Text)).Select(static one => one.Place));
        Assert.True(lost == "", lost);
    }

    [Fact]
    public void Numbers_beyond_the_tables_of_this_version_come_through_a_start_unchanged()
    {
        const int beyond = 500;
        MemoryStorage files = new();
        Dictionary<string, JsonNode> before = [];
        foreach ((string section, string json) in new WrongSaveValues().Sections)
        {
            before[section] = JsonNode.Parse(json)!;
            foreach (JsonValue number in NumbersOf(before[section]).ToArray())
                number.ReplaceWith(beyond);
            files.Write($"Save/{section}", Encoding.UTF8.GetBytes(before[section].ToJsonString()));
        }

        using (HeadlessGame game = new(new HostOptions { Storage = files }))
        {
            game.Await("the home screen", static () => HeadlessGame.IsAtHome);
            game.Host.Run(5);
            DataManager.Save.SaveData();
        }

        Assert.Empty(before.SelectMany(section =>
        {
            JsonNode after = JsonNode.Parse(files.Read($"Save/{section.Key}")!)!;
            return NumbersOf(section.Value).Select(number => number.GetPath()).Where(path => Find(after, path) is not { } now || (int)now < beyond).Select(path => $"{section.Key} {path}");
        }));
    }

    /// <summary>What the older version finishes or cannot show is neither lost nor given again.</summary>
    [Theory]
    [InlineData(
        "Technology",
        """{"IsUpgrading":true,"LastSkillUpgrade":900,"TimeUpgradeDone":"2026-01-05T12:00:03Z","Tree":{"Skills":[{"Id":900,"CurrentLevel":3}]}}""",
        """{"Id":900,"CurrentLevel":4}""")]
    [InlineData("Village", """{"Buildings":[{"Type":"Hall","State":"Upgrading","Level":90,"UpgradeTimeDone":"2026-01-05T12:00:03Z"}]}""", "\"Level\":91")]
    [InlineData("DungeonSession", """{"IsPlaying":true,"CurrentDungeon":40,"CurrentStage":7}""", "\"CurrentDungeon\":40,\"CurrentStage\":7")]
    public void Work_and_runs_that_only_a_later_version_knows_go_on(string section, string json, string expected)
    {
        MemoryStorage files = new();
        files.Write($"Save/{section}", Encoding.UTF8.GetBytes(json));
        using (HeadlessGame game = new(new HostOptions { Storage = files }))
        {
            game.GoHome();
            game.Host.Run(5);
            DataManager.Save.SaveData();
        }

        Assert.Contains(expected, Encoding.UTF8.GetString(files.Read($"Save/{section}")!));
    }

    [Fact]
    public void A_lesson_of_a_later_version_is_not_taken_for_the_first()
    {
        MemoryStorage files = new();
        files.Write("Save/Tutorial", """{"CurrentTutorial":"Learn_Dance","CurrentStep":1,"Completed":["Learn_OpenChestSilver"]}"""u8);

        using SavedPlayer player = new(files);

        Assert.False(player.Saves.Tutorial.IsAt(ETutorial.Learn_OpenChestSilver, 1));
        Assert.Contains("Learn_Dance", player.Saves.Capture()!["Tutorial"]);
    }

    [Fact]
    public void Moving_a_defender_keeps_what_only_a_later_version_knows_of_the_army()
    {
        MemoryStorage files = new();
        files.Write(
            "Save/Village",
            """{"Buildings":[{"$type":"Defense","Type":"DefenseTower","State":"Built","MinionPosition":[{"Id":1,"Enemy":"Enemy0","Hat":"Crown"},{"Id":2,"Enemy":"Griffin"}]}]}"""u8);
        using Host host = App.Startup.Start(new HostOptions { Storage = files });
        DefenseBuildingMinionArmy known = host.Get<TowerHallMapSave>().Defense.MinionPosition[0];

        Assert.True(host.Get<TowerHallModeService>().SaveArmy([known with { Position = Vector2.One }]));

        Assert.Matches("\"X\":1.*Crown.*Griffin", DataManager.Save.Capture()!["Village"]);
    }

    [Fact]
    public void A_section_of_a_later_version_goes_to_the_cloud_and_to_other_devices_and_nothing_foreign_does()
    {
        const string pets = """{"Key":"Pets","Owned":["Cat",{"Level":3.50}]}""";
        MemoryStorage files = new(), others = new();
        foreach ((string name, string content) in ((string, string)[])[("Pets", pets), ("Notes", "my notes"), ("Copy", pets), ("List", "[1]"), ("Pets.txt", pets)])
            files.Write($"Save/{name}", Encoding.UTF8.GetBytes(content));

        Dictionary<string, string> copy;
        using (SavedPlayer player = new(files))
            copy = UserDataCloud.Parse(UserDataCloud.ToJson(player.Saves.Capture()!))!;
        Assert.Equal(["Pets"], copy.Keys.Except(new WrongSaveValues().Sections.Keys));

        copy["../Pets"] = copy["user"] = pets;
        using (SavedPlayer player = new(others))
        {
            Assert.True(player.Saves.Restore(copy));
            Assert.Equal(copy["Pets"], player.Saves.Capture()!["Pets"]);
        }

        Assert.Equal(pets, Encoding.UTF8.GetString(others.Read("Save/Pets")!));
        Assert.Equal(["Save/Pets"], others.List("Save").Where(static file => file.Contains("ets") || file.EndsWith("/user")));
    }

    /// <summary>All whole numbers, except those that say what an entry is about, and those whose limits are no table's: refilled picks, health and the day of a week.</summary>
    private static IEnumerable<JsonValue> NumbersOf(JsonNode? node) => node switch
    {
        JsonObject map => map
            .Where(static member => !member.Key.EndsWith("Id") && member.Key is not ("Dungeon" or "Stage" or "Hoek" or "CurrentHpPercent" or "CurrentDay"))
            .SelectMany(static member => NumbersOf(member.Value)),
        JsonArray list => list.SelectMany(NumbersOf),
        JsonValue value when value.GetValueKind() == JsonValueKind.Number && value.ToString().All(char.IsAsciiDigit) => [value],
        _ => [],
    };

    private static JsonNode? Find(JsonNode root, string path) =>
        root.GetPath() == path ? root : root switch
        {
            JsonObject map => map.Select(member => member.Value == null ? null : Find(member.Value, path)).FirstOrDefault(static found => found != null),
            JsonArray list => list.Select(entry => entry == null ? null : Find(entry, path)).FirstOrDefault(static found => found != null),
            _ => null,
        };

    /// <summary>Adds a member to every record, and an entry to every list and map. Empty ones are given an entry first.</summary>
    private sealed class LaterSave
    {
        private string section = "";

        /// <summary>What was added, each with a text that occurs nowhere else.</summary>
        public List<(string Text, string Place)> Added { get; } = [];

        private int NextNumber => 7_000_000 + Added.Count;

        public string AddTo(string json, BaseDatasave datasave)
        {
            section = datasave.Key;
            JsonNode root = JsonNode.Parse(json)!;
            AddTo(root, datasave.GetType());
            return root.ToJsonString();
        }

        private static bool IsSaved(PropertyInfo property) =>
            property.SetMethod is { IsPublic: true } && !property.IsDefined(typeof(JsonIgnoreAttribute)) && !property.IsDefined(typeof(JsonExtensionDataAttribute));

        private static string NameOf(PropertyInfo property) => property.GetCustomAttribute<JsonPropertyNameAttribute>()?.Name ?? property.Name;

        private static bool IsRecord(Type type) => type.IsClass && !type.IsAssignableTo(typeof(IEnumerable));

        private static Type? ElementOf(Type type) => type.IsGenericType && type.IsAssignableTo(typeof(IEnumerable)) ? type.GetGenericArguments()[^1] : null;

        /// <summary>A value that no rule has a reason to drop, such as an offer that still runs.</summary>
        private static JsonNode Sample(Type type) => type switch
        {
            _ when Nullable.GetUnderlyingType(type) is { } value => Sample(value),
            _ when type == typeof(string) => "",
            _ when type == typeof(bool) => false,
            _ when type == typeof(DateTime) => new HostOptions().UtcStart!.Value.AddDays(30),
            { IsEnum: true } => Enum.GetNames(type)[0],
            { IsPrimitive: true } => 1,
            _ when ElementOf(type) != null => type.GetGenericTypeDefinition() == typeof(List<>) ? new JsonArray() : new JsonObject(),
            _ => new JsonObject(type.GetProperties().Where(IsSaved).Select(static property => KeyValuePair.Create(NameOf(property), (JsonNode?)Sample(property.PropertyType)))),
        };

        private void AddTo(JsonNode node, Type type)
        {
            Type? element = ElementOf(type);
            if (node is JsonArray list && element != null)
            {
                if (list.Count == 0)
                    list.Add(Sample(element));
                foreach (JsonNode? entry in list)
                    AddTo(entry!, element);
                if (element.IsEnum || IsRecord(element))
                    list.Add(Unknown(list, list[0]!, element));
            }
            else if (node is JsonObject map && element != null)
            {
                Type key = type.GetGenericArguments()[0];
                if (map.Count == 0)
                    map.Add(key.IsEnum ? Enum.GetNames(key)[0] : "1", Sample(element));
                foreach ((string _, JsonNode? entry) in map)
                    AddTo(entry!, element);
                if (key.IsEnum)
                    map.Add($"Later{NextNumber}", Unknown(map, map.First().Value!, element));
                else if (IsRecord(element))
                    map.Add($"{NextNumber}", Unknown(map, map.First().Value!, element));
            }
            else if (node is JsonObject record && IsRecord(type))
            {
                foreach (PropertyInfo property in type.GetProperties().Where(IsSaved))
                    if (record[NameOf(property)] is { } value)
                        AddTo(value, property.PropertyType);
                record.Add("Later", Note(node, $"Later{NextNumber}", "member"));
            }
        }

        /// <summary>An entry like another one, for something that only the later version has.</summary>
        private JsonNode Unknown(JsonNode owner, JsonNode like, Type type)
        {
            int number = NextNumber;
            string name = $"Later{number}";
            if (type.IsEnum)
                return Note(owner, name, "entry");

            JsonObject? copy = like.DeepClone() as JsonObject;
            PropertyInfo[] members = IsRecord(type) ? [.. type.GetProperties().Where(IsSaved)] : [];
            foreach (PropertyInfo member in members)
                copy![NameOf(member)] = member.PropertyType == typeof(string) || member.PropertyType.IsEnum ? name
                    : member.PropertyType == typeof(int) ? number
                    : member.PropertyType.IsValueType && !member.PropertyType.IsPrimitive && member.PropertyType != typeof(DateTime) ? new JsonObject()
                    : copy[NameOf(member)]?.DeepClone();
            if (type.IsDefined(typeof(JsonDerivedTypeAttribute)))
                copy!.Insert(0, "$type", name);

            bool isNamed = members.Length == 0 || Array.Exists(members, static member => member.PropertyType == typeof(string) || member.PropertyType.IsEnum);
            Note(owner, isNamed ? name : $"{number}", "entry");
            return copy ?? like.DeepClone();
        }

        private string Note(JsonNode node, string text, string what)
        {
            Added.Add((text, $"{section} {node.GetPath()}: {what}"));
            return text;
        }
    }
}
