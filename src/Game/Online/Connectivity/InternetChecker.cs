namespace Game.Online;

public interface IInternetChecker
{
    Task<bool> IsOnlineAsync(float timeoutSeconds);
}

/// <summary>Where to ask whether there is a network. It lies among the settings that are packed into the program.</summary>
public sealed class ConnectivitySettings
{
    /// <summary>Asked one after the other. Without any, nothing is sent and the game counts as online.</summary>
    public IReadOnlyList<string> Addresses { get; init; } = [];
}

/// <summary>Online is who gets an answer from one address. Developers can say that there is no network.</summary>
public sealed class InternetChecker(ConnectivitySettings settings, IPing ping) : IInternetChecker
{
    private const string Setting = "Offline";

    /// <summary>The developers' switch for playing without a network.</summary>
    public static bool IsCutOff
    {
        get => Preferences.Get(Setting, 0) == 1;
        set => Preferences.Set(Setting, value ? 1 : 0);
    }

    public async Task<bool> IsOnlineAsync(float timeoutSeconds)
    {
        if (IsCutOff)
            return false;

        foreach (string address in settings.Addresses)
        {
            if ((await ping.SendAsync(address, timeoutSeconds)).IsSuccess)
                return true;
        }

        return settings.Addresses.Count == 0;
    }
}
