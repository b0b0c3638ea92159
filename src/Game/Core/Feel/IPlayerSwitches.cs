namespace Game.Core;

/// <summary>The switches of the settings screen. The save section that stores them is registered under this interface.</summary>
public interface IPlayerSwitches
{
    bool IsOnMusic { get; }

    /// <summary>Sound effects.</summary>
    bool IsOnSFX { get; }

    bool IsOnVibrate { get; }
}

/// <summary>Static access to the player's switches. Until the settings are loaded, all are on.</summary>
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
