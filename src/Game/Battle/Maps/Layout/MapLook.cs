using Game.Visuals;

namespace Game.Battle;

/// <summary>The part of a map that changes nothing in the fight: materials, sky, weather and landscape.</summary>
public sealed record MapLook
{
    public string Ground { get; init; } = "rock";

    public string Block { get; init; } = "masonry";

    /// <summary>Null shows the backdrop of the world.</summary>
    public Sky? Sky { get; init; }

    public Color GroundLight => Sky?.GroundLight ?? Color.White;

    public IReadOnlyList<EWeather> Weather { get; init; } = [];

    public IReadOnlyList<SceneryItem> Scenery { get; init; } = [];
}
