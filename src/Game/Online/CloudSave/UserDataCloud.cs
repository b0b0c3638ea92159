using System.Text.Encodings.Web;
using System.Text.Json;

namespace Game.Online;

/// <summary>The payload of a cloud copy: one JSON object whose members hold the JSON texts of the save sections.</summary>
public static class UserDataCloud
{
    /// <summary>The payload is JSON inside JSON inside JSON; the default escapes would triple its size.</summary>
    internal static readonly JsonSerializerOptions CompactJson = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new LongTextConverter() },
    };

    /// <summary>All other members are named like their section.</summary>
    private static readonly (string Section, string Member)[] OtherNames = [("PiggyBanks", "PiggyBank"), ("Village", "TowerHall"), ("QuagmireGame", "Quagmire")];

    /// <param name="sections">The texts by section key.</param>
    public static string ToJson(IReadOnlyDictionary<string, string> sections) =>
        JsonSerializer.Serialize(sections.ToDictionary(static one => MemberOf(one.Key), static one => one.Value), CompactJson);

    /// <summary>The texts by section key; null when the payload is empty or damaged.</summary>
    public static Dictionary<string, string>? Parse(string payload)
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(payload)?.ToDictionary(static one => SectionOf(one.Key), static one => one.Value);
        }
        catch (Exception error) when (error is JsonException or ArgumentException)
        {
            return null;
        }
    }

    private static string MemberOf(string section) => Array.Find(OtherNames, name => name.Section == section).Member ?? section;

    private static string SectionOf(string member) => Array.Find(OtherNames, name => name.Member == member).Section ?? member;
}
