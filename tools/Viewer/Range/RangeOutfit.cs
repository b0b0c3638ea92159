using Game.Battle;
using Game.Data;

namespace Viewer;

/// <summary>Who plays on the range and what he carries. Nothing of it touches what the player owns.</summary>
public sealed class RangeOutfit
{
    private readonly Dictionary<EEquipment, string> worn = [];

    /// <summary>Begins with the player's own hero and things.</summary>
    public RangeOutfit()
    {
        HeroGameplayDataModel own = HeroGameplayDataModel.Own();
        (Hero, Level, Star) = (own.Hero, own.HeroLevel, own.HeroStar);
        foreach (EquipmentModel item in own.Equipments)
            worn[item.Type] = item.Id;
    }

    public EHero Hero { get; set; }

    public int Level { get; set; }

    public int Star { get; set; }

    /// <summary>Of all that the hero wears.</summary>
    public ERarity Rarity { get; set; } = ERarity.Rare;

    public bool Wears(EquipmentEntity item) => worn.GetValueOrDefault(item.Type) == item.Id;

    /// <summary>Puts it on, or takes it off if he wears it. A gun is only exchanged.</summary>
    public void Toggle(EquipmentEntity item)
    {
        if (!Wears(item))
            worn[item.Type] = item.Id;
        else if (item.Type != EEquipment.MainWeapon)
            worn.Remove(item.Type);
    }

    public HeroGameplayDataModel Build() => new HeroGameplayDataModel()
        .SetHero(Hero)
        .SetHeroLevel(Level)
        .SetHeroStar(Star)
        .SetEquipments([.. worn.Select(item => new EquipmentModel(item.Value, 0, Rarity, item.Key))])
        .Build();
}
