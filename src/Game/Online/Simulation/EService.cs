namespace Game.Online;

/// <summary>The outside services for which the game has a local stand-in.</summary>
public enum EService
{
    Cloud,
    Accounts,
    RemoteConfig,
    Time,
    Analytics,
    Ads,
    Store,
    SignIn,
    Documents,
    Review,
    Guild,
}
