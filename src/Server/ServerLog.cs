using System.Globalization;

namespace Server;

internal static class ServerLog
{
    /// <summary>The warning is lost if it goes to a file on a full disk. The server must outlive that.</summary>
    public static void Warn(string text)
    {
        try
        {
            Console.Error.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {text}"));
        }
        catch (IOException)
        {
        }
    }
}
