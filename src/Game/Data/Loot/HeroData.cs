/*
 * Represents a hero as loot whose expansion depends on the save: GetAllData yields the hero while
 * it is locked and a fixed number of fragments afterwards.
 */
namespace Game.Data;

/// <summary>A hero as a reward; fragments if the player already owns the hero.</summary>
public sealed class HeroData : LootData
{
    private const int FragmentsInstead = 20;

    public HeroData(EHero hero) => HeroType = hero;

    internal HeroData(LootFields fields) => HeroType = fields.Member<EHero>(1);

    public EHero HeroType { get; }

    public override void Loot() => DataManager.Save.User.UnlockHero(HeroType);

    public override List<LootParams> GetAllData()
    {
        if (!DataManager.Save.User.IsUnlockHero(HeroType))
            return [new LootParams(ELootType.Hero, this)];

        // Needs the fragment resources to follow the order of EHero: a hero of value 2 gets the
        // resource two after NormalHero.
        EResource fragment = EResource.NormalHero + (int)HeroType;
        return [new LootParams(ELootType.HeroFragment, new ResourceData(fragment, FragmentsInstead))];
    }

    public override ILootData CloneData() => new HeroData(HeroType);

    public override string GetParams() => $"Hero;{HeroType}";
}
