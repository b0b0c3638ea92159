namespace Game.Visuals;

/// <summary>The weather of a room.</summary>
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
