using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Game.Data;

/// <summary>
/// Lets every record keep the properties that only a later version of the game knows, without a property of its own for them.
/// They are written back unchanged.
/// </summary>
internal static class UnknownProperties
{
    private static readonly ConditionalWeakTable<object, Dictionary<string, JsonElement>> others = [];

    /// <summary>Sections have <see cref="BaseDatasave.Others"/>. A value type, such as a position, is a single value.</summary>
    public static void KeepIn(JsonTypeInfo record)
    {
        if (record.Type.IsValueType || record.Properties.Any(static property => property.IsExtensionData))
            return;

        JsonPropertyInfo property = record.CreateJsonPropertyInfo(typeof(Dictionary<string, JsonElement>), nameof(BaseDatasave.Others));
        property.IsExtensionData = true;
        property.Get = static owner => others.TryGetValue(owner, out Dictionary<string, JsonElement>? members) ? members : null;
        property.Set = static (owner, members) => others.AddOrUpdate(owner, (Dictionary<string, JsonElement>)members!);
        record.Properties.Add(property);
    }
}
