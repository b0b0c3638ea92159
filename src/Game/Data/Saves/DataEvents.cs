namespace Game.Data;

/// <summary>Events of the player's data.</summary>
public static class DataEvents
{
    extension(EventKey)
    {
        /// <summary>An amount in the wallet has changed.</summary>
        public static EventKey<EResource> UpdateResource => new(144);

        /// <summary>A button of the home screen can be used from now on.</summary>
        public static EventKey<EFeature> UnlockFeature => new(10047);

        /// <summary>A new UTC day has begun.</summary>
        public static EventKey Action_LoginNewDay => new(30000);

        public static EventKey<EHero> Action_UnlockHero => new(30019);

        public static EventKey Action_UpgradeHeroLevel => new(30020);

        /// <summary>
        /// All sections were refilled, from the cloud or with defaults. Listeners must drop references to their old contents.
        /// </summary>
        public static EventKey SaveReloaded => new(30100);
    }
}
