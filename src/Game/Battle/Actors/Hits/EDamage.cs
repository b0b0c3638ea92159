namespace Game.Battle;

/// <summary>How a hit is shown.</summary>
public enum EDamage
{
    Normal = 0,
    Poison = 1,
    Flame = 2,
    Critical = 3,
    Frost = 4,
    HeadShot = 5,
    Missed = 6,
    Bleeding = 7,
    Shock = 8,
}

/// <summary>What kind of thing caused a hit.</summary>
public enum EDamageSource
{
    Weapon = 0,
    Effect = 1,
    Other = 2,
}

public static class DamageTypeExtension
{
    private static readonly Color Poison = new(147, 229, 30);
    private static readonly Color Flame = new(255, 153, 102);
    private static readonly Color Critical = new(255, 154, 0);

    public static Color GetColor(this EDamage type) => type switch
    {
        EDamage.Poison => Poison,
        EDamage.Flame => Flame,
        EDamage.Critical => Critical,
        _ => Color.White,
    };
}
