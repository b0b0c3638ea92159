namespace Game.Visuals;

/// <summary>The draw layers of the world, from back to front. Screens are drawn on top of all of them.</summary>
public static class DrawLayers
{
    public const int Far = 0;
    public const int Middle = 10;
    public const int Near = 20;
    public const int Veil = 30;

    /// <summary>Tiles, platforms and objects on them.</summary>
    public const int Ground = 40;

    public const int Pickups = 50;
    public const int Enemies = 60;
    public const int Hero = 70;

    /// <summary>In front of all actors, so that shots are always visible.</summary>
    public const int Shots = 80;

    public const int Effects = 90;
    public const int Vignette = 100;

    /// <summary>Damage numbers and health bars.</summary>
    public const int Numbers = 110;
}
