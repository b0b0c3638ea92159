using System.Collections;
using System.Reflection;
using System.Text;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Game.Data;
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
