namespace Game.Core;

/// <summary>What lies in front of what in the world, from back to front. Screens come over all of it.</summary>
public static class DrawLayers
{
    public const int Far = 0;
    public const int Middle = 1;
    public const int Near = 2;

    /// <summary>Haze over the backgrounds, which keeps a busy fight readable.</summary>
    public const int Veil = 3;
    public const int Ground = 4;
    public const int Props = 5;
    public const int Shadows = 6;
    public const int Pickups = 7;
    public const int Enemies = 8;
    public const int Hero = 9;
    public const int Shots = 10;
    public const int Effects = 11;

    /// <summary>Above everything in the world, since they are what the player must see.</summary>
    public const int EnemyShots = 12;
    public const int Vignette = 13;

    /// <summary>Health bars and damage numbers.</summary>
    public const int Numbers = 14;
}
