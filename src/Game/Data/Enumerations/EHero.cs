namespace Game.Data;

/// <summary>The ten heroes; their numbers are saved.</summary>
public enum EHero
{
    None = -1,
    NormalHero = 0,
    PoisonHero = 1,
    FrozenHero = 2,
    NinjaHero = 3,
    JumpHero = 4,
    RocketHero = 5,
    ShinigamiHero = 6,
    CowboyHero = 7,
    AngelHero = 8,
    EvilHero = 9,
}
