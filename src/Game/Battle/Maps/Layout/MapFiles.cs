using System.Collections.Concurrent;
using System.Reflection;

namespace Game.Battle;

/// <summary>The files of content/maps, which are embedded in the game. Each is read once per process.</summary>
public static class MapFiles
{
    private const string Maps = "maps/";
    private const string Landscapes = "landscapes/";

    private static readonly Assembly Game = typeof(MapFiles).Assembly;
    private static readonly ConcurrentDictionary<string, MapLayout> Layouts = [];

    public static IReadOnlyList<string> Names { get; } =
        [.. Game.GetManifestResourceNames().Where(name => name.StartsWith(Maps)).Select(name => name[Maps.Length..]).Order()];

    public static MapLayout Get(string name) =>
        Layouts.GetOrAdd(name, static name => MapReader.Read(name, TextOf(Maps + name) ?? throw new KeyNotFoundException($"There is no map \"{name}\".")));

    /// <summary>The settings that several maps share; null if there is no such file.</summary>
    internal static string? Landscape(string name) => TextOf(Landscapes + name);

    private static string? TextOf(string resource)
    {
        if (Game.GetManifestResourceStream(resource) is not { } stream)
            return null;

        using StreamReader reader = new(stream);
        return reader.ReadToEnd();
    }
}
