using Game.Data;

namespace Game.Battle;

/// <summary>The passive of each hero: a buff that is cast when the hero is set up and is never recorded as a card.</summary>
public static class HeroPassives
{
    public static EBuff Of(EHero hero) => EBuff.NormalHeroPassive + (int)hero;

    public static void Register(Templates templates)
    {
        templates.AddBuff(EBuff.NormalHeroPassive, () => [new NormalCatPassive()]);
        templates.AddBuff(EBuff.PoisonHeroPassive, () => [new PoisonCatPassive(), CardLooks.PoisonTail()]);
        templates.AddBuff(EBuff.FrozenHeroPassive, () => [new FrozenCatPassive(), CardLooks.FrostTail()]);
        templates.AddBuff(EBuff.NinjaHeroPassive, () => [new NinjaCatPassive(), CardCues.Dodge()]);
        templates.AddBuff(EBuff.JumpHeroPassive, () => [new JumpCatPassive(), CardCues.LastJump()]);
        templates.AddBuff(EBuff.RocketHeroPassive, () => [new RocketCatPassive(), new JetPackEffect()]);
        templates.AddBuff(EBuff.ShinigamiHeroPassive, () => [new ShinigamiCatPassive(), new FeatherVeil()]);
        templates.AddBuff(EBuff.CowboyHeroPassive, () => [new CowboyCatPassive(), CardLooks.SpeedLines()]);
        templates.AddBuff(EBuff.AngelHeroPassive, () => [new AngelCatPassive(), CardAuras.SecondWind()]);
        templates.AddBuff(EBuff.EvilHeroPassive, () => [new EvilCatPassive(), new StolenLife()]);
    }
}
