namespace Game.Core;

/// <summary>A screen, for code that does not depend on the UI layer.</summary>
public interface IPanel
{
    event Action? Closed;

    void Show();

    void Close();
}

/// <summary>Creates screens by address. Implemented by the panel manager.</summary>
public interface IPanelFactory
{
    /// <summary>Creates a screen without showing it.</summary>
    Task<IPanel> CreateAsync(string address);
}

/// <summary>Static access to screens for code that does not depend on the UI layer.</summary>
public static class Panels
{
    /// <inheritdoc cref="IPanelFactory.CreateAsync"/>
    public static Task<IPanel> CreateAsync(string address) => Host.Current.Get<IPanelFactory>().CreateAsync(address);

    /// <summary>Creates a screen and returns it as the interface that the caller needs.</summary>
    public static async Task<T> CreateAsync<T>(string address) where T : class => (T)await CreateAsync(address);
}
