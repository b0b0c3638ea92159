namespace Engine;

/// <summary>Static access to the host's log. Invalid content is logged as a warning, failed code as an error.</summary>
public static class Logger
{
    public static void Log(string text) => Host.Current.Log.Write(LogLevel.Info, text);

    public static void LogWarning(string text) => Host.Current.Log.Write(LogLevel.Warning, text);

    /// <inheritdoc cref="LogBook.WarnOnce"/>
    public static void LogWarningOnce(string text) => Host.Current.Log.WarnOnce(text);

    /// <summary>
    /// Reports content that was asked for and does not exist, such as a text, sprite, sound or template. Players get one
    /// warning; a test fails when its host is disposed.
    /// </summary>
    public static void Missing(string text)
    {
        LogWarningOnce(text);
        Host.Current.FailAtEnd(text);
    }

    public static void LogError(string text) => Host.Current.Log.Write(LogLevel.Error, text);

    /// <inheritdoc cref="LogBook.Error"/>
    public static void LogError(string owner, Exception error) => Host.Current.Log.Error(owner, error);
}
