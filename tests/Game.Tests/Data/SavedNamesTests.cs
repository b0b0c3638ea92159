/*
 * Collects the names under which values are stored and compares them with a checked-in list.
 * ReadNames starts from the sections of a fresh player and from the guild record types, and
 * NamesIn walks down through their JSON contracts. The test first looks for listed names that the
 * code no longer yields, and only then for new ones or rewrites the list.
 */
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Content;
using Game.Data;
using GuildProtocol;

namespace Game.Tests;

/// <summary>
/// Saves, the guild database and messages to other versions hold values by name. SavedNames.txt lists these names, so
/// that one changed in the code cannot silently drop what players have stored under it.
/// </summary>
public sealed class SavedNamesTests
{
    private const string Adding = "ADD_SAVED_NAMES";

    [Fact]
    public void The_game_still_reads_every_name_that_was_ever_saved()
    {
        string file = Path.Combine(Workspace.Find().Root, "tests", "Game.Tests", "Data", "SavedNames.txt");
        // Without the file nothing counts as lost, so the whole set is then reported as new, or
        // written if the variable is set.
        string[] saved = File.Exists(file) ? File.ReadAllLines(file) : [];
        // The comparison below is by sequence, so the file has to hold each name once and in
        // ordinal order.
        string[] read = [.. ReadNames().Distinct().Order(StringComparer.Ordinal)];

        // This check comes before the write, so adding new names cannot erase a lost one from the
        // list.
        string[] lost = [.. saved.Except(read)];
        Assert.True(lost.Length == 0, $"""
            Players would lose what their saves hold as:
            {string.Join('\n', lost)}
            Rename a property, but keep its stored name with [JsonPropertyName("OldName")]. Members of an enum keep their names.
            If only the enum itself has a new name, change that in {file}.
            """);

        if (Environment.GetEnvironmentVariable(Adding) != null)
            File.WriteAllLines(file, read);
        else
            Assert.True(saved.SequenceEqual(read), $"""
                New names will be saved:
                {string.Join('\n', read.Except(saved))}
                If they may stay for ever, add them with: {Adding}=1 ./test --filter-class "*{nameof(SavedNamesTests)}"
                """);
    }

    private static IEnumerable<string> ReadNames()
    {
        // The copy keeps the other settings of the guild format, while the reflection resolver can
        // describe whichever record type is asked for.
        JsonSerializerOptions guilds = new(GuildJson.Options) { TypeInfoResolver = new DefaultJsonTypeInfoResolver() };
        Type[] guildRecords = [typeof(Guild), typeof(Member), typeof(LoadoutModel), typeof(GuildRequest), typeof(GuildActivityPackage), typeof(GuildLog), typeof(Message), typeof(Request)];
        using SavedPlayer player = new(new MemoryStorage());

        // The collection expression runs these queries to their end here, while the player is not
        // yet disposed.
        return
        [
            .. player.Saves.Datasaves.SelectMany(static section => NamesIn(section.Key, section.GetType(), SaveJson.Options)),
            .. guildRecords.SelectMany(record => NamesIn($"Guilds/{record.Name}", record, guilds)),
        ];
    }

    private static IEnumerable<string> NamesIn(string place, Type type, JsonSerializerOptions format)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        // An enum member is listed without its place, so an enum used by several properties gives
        // equal lines, which Distinct merges.
        if (type.IsEnum)
            return Enum.GetNames(type).Select(name => $"{type.Name}: {name}");
        // A list or dictionary adds no name of its own: its items, keys and values are listed
        // under the place of the property that holds it.
        if (type.IsGenericType)
            return type.GetGenericArguments().SelectMany(part => NamesIn(place, part, format));
        if (type.IsArray)
            return NamesIn(place, type.GetElementType()!, format);

        // Numbers and strings have no JSON properties, which ends the recursion. There is no
        // record of visited types, so a stored type must not contain itself.
        JsonTypeInfo record = format.GetTypeInfo(type);
        // A base type may be registered as one of its own kinds; following that entry would
        // recurse without end.
        IEnumerable<JsonDerivedType> kinds = record.PolymorphismOptions?.DerivedTypes.Where(kind => kind.DerivedType != type) ?? [];
        // A property Rarity in the place Inventory.Saves gives Inventory.Saves.Rarity, followed by
        // what its type yields. Extension data is passed over because its keys are not fixed by
        // the type. Kinds are listed by discriminator, so a changed discriminator counts as a lost
        // name too.
        return
        [
            .. from property in record.Properties
               where !property.IsExtensionData
               let name = $"{place}.{property.Name}"
               from found in NamesIn(name, property.PropertyType, format).Prepend(name)
               select found,
            .. from kind in kinds
               let name = $"{place} as {kind.TypeDiscriminator}"
               from found in NamesIn(name, kind.DerivedType, format).Prepend(name)
               select found,
        ];
    }
}
