namespace Game.Online;

/// <summary>The time server, from the settings that are packed with the program. Without a server no request is made.</summary>
public sealed class TimeSettings
{
    public string NtpServer { get; init; } = "";

    public int Port { get; init; } = 123;
}
