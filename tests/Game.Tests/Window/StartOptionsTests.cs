/*
 * Checks that Parse refuses a faulty command line with a FormatException whose message holds the
 * reason, often with the option or value at fault.
 */
using Desktop;

namespace Game.Tests.Window;

public sealed class StartOptionsTests
{
    /// <summary>
    /// In the fourth case the word after --folder is itself an option, so it must not be taken for
    /// the path.
    /// </summary>
    [Theory]
    [InlineData("--sise 640x360", "There is no option \"--sise\"")]
    [InlineData("--size 640", "--size needs a width and a height")]
    [InlineData("--folder", "--folder needs a path")]
    [InlineData("--folder --server http://127.0.0.1:7420", "--folder needs a path")]
    [InlineData("--server guilds.example.org", "\"guilds.example.org\" is no server address")]
    [InlineData("--server http://guilds.example.org", "is not encrypted")]
    [InlineData("--screenshot home.png --after soon", "--after needs a number")]
    public void A_refused_option_is_named_with_the_reason(string arguments, string reason) =>
        Assert.Contains(reason, Assert.Throws<FormatException>(() => StartOptions.Parse(arguments.Split(' '))).Message);
}
