namespace Game.Data;

/// <summary>Cards that a hero is never offered, because he can do the thing already.</summary>
public static class HeroExceptionBuff
{
    public static bool Excludes(EHero hero, EBuff buff) => buff == hero switch
    {
        EHero.NinjaHero => EBuff.WallClimb,
        EHero.AngelHero => EBuff.AngelWhisper,
        EHero.RocketHero => EBuff.AngelWings,
        EHero.JumpHero => EBuff.TripleJump,
        EHero.EvilHero => EBuff.LifeSteal,
        _ => EBuff.None,
    };
}
