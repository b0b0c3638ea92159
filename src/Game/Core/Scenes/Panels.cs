namespace Game.Core;

/// <summary>What rooms below the screens know of a screen.</summary>
public interface IPanel
{
    event Action? Closed;

    void Show();

    void Close();
}

/// <summary>The panel manager, as seen from below.</summary>
public interface IPanelDoor
{
    /// <summary>Creates a screen without showing it.</summary>
    Task<IPanel> CreateAsync(string address);
}

/// <summary>Lets rooms below the screens open one by its address.</summary>
public static class Panels
{
    /// <inheritdoc cref="IPanelDoor.CreateAsync"/>
    public static Task<IPanel> CreateAsync(string address) => Host.Current.Get<IPanelDoor>().CreateAsync(address);

    /// <summary>Creates a screen and gives it as the interface through which the caller fills it.</summary>
    public static async Task<T> CreateAsync<T>(string address) where T : class => (T)await CreateAsync(address);
}
