using System.Text;
using Game.Online;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>
/// Reads the records of the guild database. They come from other players, from a server that may lie, or from the time of an older
/// one, so whatever no game writes is brought into the range that the screens have room for.
/// </summary>
internal static class GuildRecords
{
    private const string NamelessGuild = "Guild";

    private const int LongestId = 64;

    /// <summary>Higher than any level of the game.</summary>
    private const int HighestLevel = 999;

    /// <summary>A text that is null, empty or "null" gives the default.</summary>
    /// <exception cref="System.Text.Json.JsonException">The text is no <typeparamref name="T"/>.</exception>
    public static T? Read<T>(string? json)
    {
        T? record = GuildJson.Read<T>(json);
        Limit(record);
        return record;
    }

    private static void Limit(object? record)
    {
        switch (record)
        {
            case Member member:
                (member.Name, member.Level) = (NameOf(member.Name), Level(member.Level));

                // The save keeps it.
                if (member.GuildId.Length > LongestId)
                    member.GuildId = "";
                break;
            case Guild guild:
                (guild.GuildName, guild.GuildDescription) = (NameOf(guild.GuildName, NamelessGuild), Text(guild.GuildDescription, GuildLimits.Default.DescriptionLength));
                (guild.GuildMinLevel, guild.GuildPoint) = (Level(guild.GuildMinLevel), Math.Max(guild.GuildPoint, 0));
                guild.GuildMembers = Short(guild.GuildMembers.OfType<string>());
                break;
            case List<Guild> guilds:
                guilds.ForEach(Limit);
                break;
            case LoadoutModel loadout:
                (loadout.Dmg, loadout.Hp) = (Math.Clamp(loadout.Dmg, 0, GuildLimits.HighestStat), Math.Clamp(loadout.Hp, 0, GuildLimits.HighestStat));
                break;
            case GuildActivityPackage activity:
                (activity.GuildPoint, activity.GuildHonorPoint) = (Math.Max(activity.GuildPoint, 0), Math.Max(activity.GuildHonorPoint, 0));
                (activity.GuildCrateClaimed, activity.Milestone.Claimed) = (Short(activity.GuildCrateClaimed), Short(activity.Milestone.Claimed));
                activity.Milestone.Tracker = activity.Milestone.Tracker.ToDictionary(static goal => goal.Key, static goal => Math.Max(goal.Value, 0));
                break;
            case GuildLog entry:
                entry.Context = [.. entry.Context.Select(static name => NameOf(name))];
                break;
        }
    }

    private static int Level(int level) => Math.Clamp(level, 0, HighestLevel);

    /// <summary>For lists that are read every frame, or whose entries are each asked for.</summary>
    private static List<T> Short<T>(IEnumerable<T> list) => [.. list.Distinct().Take(GuildLimits.MembersPerRead)];

    private static string NameOf(string? name, string nameless = Authentication.DefaultName) =>
        Text(name, GuildLimits.Default.NameLength) is var seen && string.IsNullOrWhiteSpace(seen) ? nameless : seen;

    private static string Text(string? text, int length) => string.Concat((text ?? "").EnumerateRunes().Where(GuildText.IsVisible).Take(length));
}
