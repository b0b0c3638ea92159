using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Modes;

/// <summary>One placed defender. It never changes, so a figure that is moved cannot alter the save.</summary>
public sealed record DefenseBuildingMinionArmy
{
    /// <summary>The id of a defender that has not been saved yet.</summary>
    public const int NoId = -1;

    public int Id { get; init; } = NoId;

    public string Enemy { get; init; } = "";

    public float X { get; init; }

    public float Y { get; init; }

    public bool IsSetup { get; init; }

    /// <summary>Properties of later versions. They stay with each copy of the record.</summary>
    [JsonExtensionData]
    public Dictionary<string, JsonElement>? Others { get; init; }

    [JsonIgnore]
    public Vector2 Position
    {
        get => new(X, Y);
        init => (X, Y) = (value.X, value.Y);
    }
}
