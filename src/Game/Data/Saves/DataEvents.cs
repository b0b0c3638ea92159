namespace Game.Data;

/// <summary>Events of the player's data.</summary>
public static class DataEvents
{
    extension(EventKey)
    {
        /// <summary>Raised when the amount of a resource changes.</summary>
        public static EventKey<EResource> UpdateResource => new(144);

        /// <summary>Raised when a feature of the home screen is unlocked.</summary>
        public static EventKey<EFeature> UnlockFeature => new(10047);

        /// <summary>Raised when a new UTC day begins.</summary>
        public static EventKey Action_LoginNewDay => new(30000);

        public static EventKey<EHero> Action_UnlockHero => new(30019);

        public static EventKey Action_UpgradeHeroLevel => new(30020);
    }
}
