namespace Engine.Tests;

public sealed class LogFileTests
{
    [Fact]
    public void The_log_file_keeps_the_newest_lines_and_stays_bounded()
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("gatebreakers");
        using Host host = new();
        using (new LogFile(host.Log, folder.FullName, limit: 1000))
        {
            for (int i = 0; i < 500; i++)
                Logger.Log($"line {i}");
        }

        Assert.EndsWith("Info: line 499", File.ReadLines(Path.Combine(folder.FullName, LogFile.Name)).Last());
        Assert.InRange(folder.GetFiles().Sum(file => file.Length), 1000, 2200);
        folder.Delete(recursive: true);
    }

    /// <summary>Some desktops write the console to a file, so a full disk refuses it together with the saves.</summary>
    [Fact]
    public void A_warning_that_the_console_cannot_take_is_still_logged()
    {
        TextWriter console = Console.Error;
        using Host host = new(new HostOptions { ConsoleLevel = LogLevel.Warning });
        Console.SetError(new FullDisk());
        try
        {
            Logger.LogWarning("The disk is full.");
        }
        finally
        {
            Console.SetError(console);
        }

        Assert.Equal("The disk is full.", host.Log.Lines.Last().Text);
    }

    private sealed class FullDisk : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("No space left on device");
    }
}
