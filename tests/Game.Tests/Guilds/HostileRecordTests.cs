/*
 * Forges the numbers, names and dates in what the guild server says, then walks a guild leader's
 * screens and gathers labels that are blank or that cover a guild icon. ForgingLink wraps the
 * game's link, so altered messages reach the game through Received while requests pass on
 * unchanged. RareScreens visits the screens, ScreenCheck calls back for a picture, and ProblemsOf
 * examines the panel on top at that moment.
 */
using System.Text;
using System.Text.RegularExpressions;
using Game.Core;
using Game.Guilds;
using Game.Tests.Home;
using Game.UI;
using GuildProtocol;
using Play;

namespace Game.Tests.Guilds;

/// <summary>Records as a hostile member, an old database or a lying server can send them.</summary>
public sealed partial class HostileRecordTests
{
    [Theory]
    [InlineData(int.MaxValue, " ")]
    [InlineData(int.MinValue, "\u200B\u3164")]
    [InlineData(0, "Brotherhood of the Night and of all the other times of the day")]
    public async Task Every_guild_screen_holds_what_it_shows(int number, string name)
    {
        using HeadlessGame game = new(new HostOptions(), guilds: new GuildSettings { WrapLink = inner => new ForgingLink(inner, number, name) });
        RareScreenTourTests.LeadGuild(game.Host);
        RichSave.Apply(game.Host, dungeon: 9);
        game.GoHome();

        // A set, so that a problem found in several pictures of the same screen is listed once.
        SortedSet<string> problems = [];
        ScreenCheck check = new(game.Host)
        {
            TakePicture = screen =>
            {
                // ProblemsOf is lazy. UnionWith runs it to its end here, while the pictured panel
                // is still on top.
                problems.UnionWith(ProblemsOf(PanelManager.Instance!.Top!).Select(problem => $"{screen}: {problem}"));
                return Task.CompletedTask;
            },
        };
        // Not awaited yet, because RunUntil has to drive the game while the visits go on. The
        // await after it rethrows a failure, since a failed task counts as completed too.
        Task visits = new RareScreens(check).Show([.. RareScreens.OfGuildLeader]);
        Assert.True(game.Host.RunUntil(() => visits.IsCompleted, atMost: 600));
        await visits;
        Assert.True(problems.Count == 0 && check.Problems == "", string.Join('\n', [.. problems, check.Problems]));
    }

    private static IEnumerable<string> ProblemsOf(Panel screen)
    {
        List<Label> labels = screen.FindAllBelow<Label>().FindAll(static label => label.IsSeen);
        // An empty text has no visible letter either, so an empty plain label is reported like one
        // that holds a single space.
        foreach (Label label in labels.Where(static label => label.IsPlain && !label.ShownText.EnumerateRunes().Any(static letter => GuildText.IsVisible(letter) && !Rune.IsWhiteSpace(letter))))
            yield return $"a label on {label.Outer?.Name} is blank";

        // The text area is shrunk by 2 before the comparison, so a text that just touches the edge
        // of an icon is not reported.
        foreach (Image icon in screen.FindAllBelow<Image>().Where(static image => image.IsSeen && image.ShownSprite?.Name.StartsWith("guild-icons/") == true && !image.ShownSprite.Name.Contains("medal")))
        {
            foreach (Label label in labels.Where(label => label.ShownText != "" && ScreenCheck.AreaOf(label, label.TextArea).GrownBy(-2).Overlaps(ScreenCheck.AreaOf(icon))))
                yield return $"\"{label.ShownText}\" covers {icon.ShownSprite!.Name}";
        }
    }

    /// <summary>Replaces the numbers, names and dates in whatever the server says.</summary>
    private sealed class ForgingLink : IGuildLink
    {
        private readonly IGuildLink inner;

        public ForgingLink(IGuildLink inner, int number, string name)
        {
            this.inner = inner;
            // The record is copied with new texts. A missing Answer or Json stays missing, as
            // there is nothing to forge in it.
            inner.Received += message => Received?.Invoke(message with
            {
                Answer = message.Answer is { Json: { } answer } ? message.Answer with { Json = Forge(answer) } : message.Answer,
                Json = message.Json is { } json ? new JsonText(Forge(json.Text)) : null,
            });

            // With the number 0, "Level":5 becomes "Level":0. The name goes in as a replacement
            // pattern and as raw JSON, so names in the test cases must do without dollar signs,
            // quotes and backslashes. The date is the last moment a DateTime can hold.
            string Forge(string json) => Date().Replace(Name().Replace(Number().Replace(json, $"{number}"), name), "9999-12-31T23:59:59.9999999Z");
        }

        public event Action<ServerMessage>? Received;

        public bool IsClosed => inner.IsClosed;

        public string ServerName => inner.ServerName;

        public Task Open() => inner.Open();

        public void Send(long number, string request) => inner.Send(number, request);

        public void Dispose() => inner.Dispose();
    }

    /// <summary>Records are also sent as texts within a text. The numbers of log entries stay.</summary>
    [GeneratedRegex("""(?<=":)(?<!"Number":)-?\d+""")]
    private static partial Regex Number();

    /// <summary>
    /// The optional backslashes let it match "Name":"Ann" as well as the escaped form inside a
    /// nested text. The quote before the key keeps out longer keys such as ServerName.
    /// </summary>
    [GeneratedRegex("""(?<="(Name|GuildName)\\?":\\?")[^"\\]*""")]
    private static partial Regex Name();

    /// <summary>
    /// Needs an opening quote after the colon, so a date that is null stays null.
    /// </summary>
    [GeneratedRegex("""(?<="LastOnlineTime\\?":\\?")[^"\\]*""")]
    private static partial Regex Date();
}
