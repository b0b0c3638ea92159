using System.Globalization;
using Game.Data;

namespace Game.Modes;

/// <summary>A building that must have reached a level.</summary>
public sealed record BuildingRequire(EBuilding Type, int Level)
{
    /// <param name="text">The type and the level, such as "Hall;3".</param>
    public static BuildingRequire Parse(string text) => text.Split(';') is [string type, string level]
        ? new BuildingRequire(Enum.Parse<EBuilding>(type), int.Parse(level, CultureInfo.InvariantCulture))
        : throw new FormatException($"\"{text}\" names no building with a level.");
}
