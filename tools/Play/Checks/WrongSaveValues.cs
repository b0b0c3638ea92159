using System.Collections.Concurrent;
using System.Text;
using System.Text.Json.Nodes;
using Game.Data;

namespace Play;

/// <summary>Changes one value at a time anywhere in a full save, and checks that the game still reaches a battle.</summary>
public sealed class WrongSaveValues
{
    private static readonly string[] Values = ["null", "-1", "2147483647", "1e30", "\"NaN\"", "\"None\"", "true", "[null]"];

    private readonly Dictionary<string, string> sections = PlayForFullSave();

    public WrongSaveValues() => Cases =
    [
        .. from section in sections
           from index in Enumerable.Range(0, NodesOf(JsonNode.Parse(section.Value)!).Count())
           from value in Values
           select new Case(section.Key, index, value),
    ];

    public IReadOnlyList<Case> Cases { get; }

    /// <summary>The full save: JSON by section.</summary>
    public IReadOnlyDictionary<string, string> Sections => sections;

    /// <summary>Tries the cases on all cores and describes those that fail.</summary>
    public List<string> Run(IEnumerable<Case> cases)
    {
        ConcurrentBag<string> failures = [];
        Parallel.ForEach(cases, one =>
        {
            JsonNode section = JsonNode.Parse(sections[one.Section])!;
            JsonNode node = NodesOf(section).ElementAt(one.Index);
            string change = $"{one.Section} {node.GetPath()} = {one.Value}";
            node.ReplaceWith(JsonNode.Parse(one.Value));

            try
            {
                ReachBattle(new Dictionary<string, string>(sections) { [one.Section] = section.ToJsonString() });
            }
            catch (Exception error)
            {
                failures.Add($"{change}: {error.Message}");
            }
        });
        return [.. failures.Order()];
    }

    private static void ReachBattle(Dictionary<string, string> save)
    {
        MemoryStorage files = new();
        foreach ((string key, string json) in save)
            files.Write($"Save/{key}", Encoding.UTF8.GetBytes(json));

        using HeadlessGame game = new(new HostOptions { Storage = files, FailsOnError = false, IsStrict = false });
        game.ResumeOrStartRun();
    }

    /// <summary>A save with items, resources and an open run that has cards and rewards.</summary>
    private static Dictionary<string, string> PlayForFullSave()
    {
        using HeadlessGame game = new(new HostOptions());
        game.GoHome();
        HeadlessGame.SetHeroLevel(10);
        DataManager.Save.Inventory.AddEquipment("Kunai", ERarity.Rare, level: 3);
        Rewards.Grant([LootParams.Of(EResource.Gold, 5000), LootParams.Of(EResource.Gem, 100), LootParams.Of(EResource.Exp, 2000)]);
        game.StartRun();
        game.Play(new Bot(BotProfile.Careful, 1), lastStage: 3);

        DatasaveManager saves = DataManager.Save;
        saves.SaveData();
        return saves.Datasaves.ToDictionary(section => section.Key, section => saves.GetFileRawData(section.Key));
    }

    /// <summary>All values below a node. Of a long list or map, the first entries stand for all.</summary>
    private static IEnumerable<JsonNode> NodesOf(JsonNode node)
    {
        IEnumerable<JsonNode?> children = node switch
        {
            JsonArray list => list.Take(2),
            JsonObject map when node.Parent != null && map.Count > 8 => map.Take(2).Select(entry => entry.Value),
            JsonObject members => members.Select(member => member.Value),
            _ => [],
        };
        return children.OfType<JsonNode>().SelectMany(child => NodesOf(child).Prepend(child));
    }

    /// <param name="Index">Which value of the section is replaced, counted in document order.</param>
    public sealed record Case(string Section, int Index, string Value);
}
