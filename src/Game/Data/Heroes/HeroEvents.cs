namespace Game.Data;

/// <summary>What the hero and skin screens broadcast.</summary>
public static class HeroEvents
{
    extension(EventKey)
    {
        /// <summary>The player has picked this hero for battle.</summary>
        public static EventKey<EHero> PickHero => new(121);

        /// <summary>The record of this hero has changed.</summary>
        public static EventKey<EHero> UpdateHeroItemUI => new(134);

        public static EventKey HeroUpgradeStarSuccess => new(10005);

        public static EventKey HeroUpgradeLevelSuccess => new(10006);

        /// <summary>This hero was clicked in a hero list.</summary>
        public static EventKey<EHero> SelectHeroInventory => new(10025);

        public static EventKey<HeroSkinEntity> HeroSkinSelected => new(30030);

        /// <summary>The id of a skin that was bought or put on; -1 after one was taken off.</summary>
        public static EventKey<int> HeroSkinUpdated => new(30031);
    }
}
