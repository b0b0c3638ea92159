namespace Game.Core;

/// <summary>What the player has switched on in the settings. Whoever keeps the settings is added to the host as this.</summary>
public interface IPlayerSwitches
{
    bool IsOnMusic { get; }

    /// <summary>Sound effects.</summary>
    bool IsOnSFX { get; }

    bool IsOnVibrate { get; }
}

/// <summary>The door to the switches. Until settings are there, everything is on.</summary>
public static class PlayerSwitches
{
    public static bool IsOnMusic => Saved?.IsOnMusic ?? true;
    public static bool IsOnSFX => Saved?.IsOnSFX ?? true;
    public static bool IsOnVibrate => Saved?.IsOnVibrate ?? true;

    private static IPlayerSwitches? Saved => Host.Current.Find<IPlayerSwitches>();
}

/// <summary>The switches of the settings screen.</summary>
public enum ESettingButton
{
    Music,
    Sound,
    Vibrate,
    Graphic,
}
