namespace Game.Visuals;

/// <summary>Repeatable pseudo-random numbers for scenery, independent of the battle's random source.</summary>
public static class Scatter
{
    /// <summary>A number from 0 to 1 that depends only on the arguments.</summary>
    public static float At(int a, int b, int c = 0)
    {
        uint bits = (uint)a * 0x9E3779B1 ^ (uint)b * 0x85EBCA77 ^ (uint)c * 0xC2B2AE3D;
        bits = (bits ^ bits >> 15) * 0x2C1B3C6D;
        bits = (bits ^ bits >> 12) * 0x297A2D39;
        return (bits >> 8) / (float)(1 << 24);
    }
}
