namespace Game.Data;

/// <summary>The cards that a hero is never offered, because the hero has their effect already.</summary>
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
