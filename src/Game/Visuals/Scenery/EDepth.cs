namespace Game.Visuals;

/// <summary>The layers of a landscape from back to front. Distant layers are paler and move less.</summary>
public enum EDepth
{
    Horizon,
    Far,
    Middle,
    Near,

    /// <summary>Directly behind the terrain, without parallax.</summary>
    Back,

    /// <summary>Light: rays and glows in the colour of the sky's light, and painted lamps without haze.</summary>
    Light,
}
