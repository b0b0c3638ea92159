using Engine;

namespace Game.Visuals;

/// <summary>The colours of elements, healing and shots. Bright red is reserved for enemy shots.</summary>
public static class ElementShades
{
    public static readonly Shades Fire = Of("FFF0A8", "FF8A1F", "C23B2E");
    public static readonly Shades Poison = Of("EAFFB0", "8FD93A", "4A9A3C");
    public static readonly Shades Frost = Of("FFFFFF", "8EE6FF", "3A8BD0");
    public static readonly Shades Lightning = Of("FFFFFF", "FFE04A", "8F63E0");
    public static readonly Shades Physical = Of("FFFFFF", "FFC93C", "D9762B");
    public static readonly Shades Healing = Of("D9FFB0", "7BDC5A", "3A9455");
    public static readonly Shades Enemy = Of("FFFFFF", "FF2E5F", "3A0F33");
    public static readonly Shades Ally = Of("E8FFFF", "3DE7FF", "1580C4");
    public static readonly Shades Dust = Of("F2F7EA", "DCEBD3", "BFD6C4");
    public static readonly Shades Moss = Of("DDF59A", "93D04F", "5A9A45");
    public static readonly Shades Berry = Of("CFA0EC", "9A5BC4", "643A98");

    private static Shades Of(string light, string middle, string dark) => new(Color.Hex(light), Color.Hex(middle), Color.Hex(dark));
}
