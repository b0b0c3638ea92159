namespace Game.Visuals;

/// <summary>What lies before what in the world, from back to front. Screens lie over all of it.</summary>
public static class DrawLayers
{
    public const int Far = 0;
    public const int Middle = 10;
    public const int Near = 20;
    public const int Veil = 30;

    /// <summary>Tiles, platforms and what stands on them.</summary>
    public const int Ground = 40;

    public const int Pickups = 50;
    public const int Enemies = 60;
    public const int Hero = 70;

    /// <summary>Above all actors, so that no shot hides.</summary>
    public const int Shots = 80;

    public const int Effects = 90;
    public const int Vignette = 100;

    /// <summary>Damage numbers and health bars.</summary>
    public const int Numbers = 110;
}
