namespace Game.Core;

/// <summary>Events whose arguments are basic types. Events with other arguments are declared next to the argument's type.</summary>
public static class CoreEvents
{
    extension(EventKey)
    {
        /// <summary>Raised when the player chooses another language.</summary>
        public static EventKey ChangeLanguage => new(10004);

        /// <summary>Raised when all services and saves are loaded, before any service starts.</summary>
        public static EventKey LoadedSaveData => new(30028);

        /// <summary>Raised when the player flips a switch on the settings screen.</summary>
        public static EventKey<ESettingButton> SettingsChange => new(30029);

        /// <summary>
        /// Raised when the sections of the save were replaced, from the cloud or with defaults. Listeners must drop
        /// references to their old contents.
        /// </summary>
        public static EventKey SaveReloaded => new(30100);
    }
}
