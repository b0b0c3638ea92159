namespace Game.Visuals;

/// <summary>What drifts through the air of a room.</summary>
public enum EWeather
{
    Bubbles,
    Mist,
    Rain,
    Snow,
    Lightning,
    Drips,
    Embers,
    Leaves,
    Petals,
    Fireflies,
    Dust,
    Wind,
    Sand,
}
