namespace Game.Core;

/// <summary>Events whose arguments need no later room. The others are declared where their arguments are known.</summary>
public static class CoreEvents
{
    extension(EventKey)
    {
        /// <summary>Another language was chosen.</summary>
        public static EventKey ChangeLanguage => new(10004);

        /// <summary>All services and saves are in memory, none has started yet.</summary>
        public static EventKey LoadedSaveData => new(30028);

        /// <summary>The player has turned a switch of the settings.</summary>
        public static EventKey<ESettingButton> SettingsChange => new(30029);
    }
}
