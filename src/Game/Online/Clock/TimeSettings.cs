namespace Game.Online;

/// <summary>Whom to ask for the time. Nobody is asked unless a server is named. It lies among the settings that are packed into the program.</summary>
public sealed class TimeSettings
{
    public string Server { get; init; } = "";

    public int Port { get; init; } = 123;
}
