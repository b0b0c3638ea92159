namespace Game.Visuals;

/// <summary>The layers of a room's landscape, from back to front. Farther ones are paler and move less.</summary>
public enum EDepth
{
    Horizon,
    Far,
    Middle,
    Near,

    /// <summary>Directly behind the terrain; it does not move against it.</summary>
    Back,

    /// <summary>What shines: rays and glows in the colour of the sky's light, and painted lamps without any haze.</summary>
    Light,
}
