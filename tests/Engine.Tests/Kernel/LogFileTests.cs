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
}
