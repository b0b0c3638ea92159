/*
 * Puts the guild screens of three players under random presses, lost connections and skipped time,
 * and gathers findings in Problems. Run picks a player for each try, disturbs and presses, then
 * lets the whole party run on; at intervals Check calms everything and compares what each player
 * holds with the store. Panels and saves are reached through statics that belong to the current
 * game, and reading a game's Host or Guilds makes it current. That read therefore has to come
 * before any such access.
 */
using Game.Data;
using Game.Guilds;
using Game.Home;
using Game.UI;
using GuildProtocol;

namespace Play;

/// <summary>Three players press at random through the guild screens while connections drop and days and weeks turn.</summary>
public sealed class GuildMonkey(GuildParty party, int seed)
{
    private const int PressesPerCheck = 250;

    /// <summary>Longer than the longest wait for an answer, and than the longest pause between two attempts to connect.</summary>
    private const double SettleSeconds = 18;

    private static readonly char[] Digits = [.. "0123456789"];

    private readonly Random dice = new(seed);

    /// <summary>How often each button was pressed.</summary>
    public SortedDictionary<string, int> Pressed { get; } = [];

    public List<string> Problems { get; } = [];

    public void Run(int presses)
    {
        foreach (string name in (string[])["Ada", "Bo", "Cleo"])
        {
            // Any line logged as an error during the whole run becomes a problem. Reading Host
            // also makes the new player current, so the experience below goes to the right save.
            party.Add(name).Host.Log.Written += line => Report(line.Level == LogLevel.Error, line.ToString());
            DataManager.Save.User.AddExp(dice.Next(5000));
        }

        // Only real presses count as done, so tries are limited to 20 for each wanted press. For
        // 1000 presses, try 20,001 reports the players as stuck, and the true result ends the
        // loop.
        for (int done = 0, tries = 0; done < presses && !Report(++tries > presses * 20, $"The players are stuck in {Scenes.ActiveName}.");)
        {
            GuildGame game = party.Games[dice.Next(party.Games.Count)];
            Disturb(game);
            bool hasPressed = Press(game);
            party.Run(dice.Next(4) == 0 ? 0.02 : 0.12);
            // The counter rises only after a press, and the last press always brings a check: 600
            // presses are checked at 250, 500 and 600.
            if (hasPressed && (++done % PressesPerCheck == 0 || done == presses))
                Check();
        }
    }

    private static string Json<T>(GuildGame game, Task<ResponseData<T>> read)
    {
        // Frames must run until the answer has arrived; reading the result at once would block the
        // thread that has to bring it.
        game.Host.RunUntil(() => read.IsCompleted);
        return GuildJson.Write(read.Result.Data);
    }

    private void Disturb(GuildGame game)
    {
        // Flips the state when the draw is 0 and keeps it otherwise: a connected player is cut
        // with a chance of 1 in 120, a cut one restored with 1 in 10.
        game.IsCut = dice.Next(game.IsCut ? 10 : 120) == 0 != game.IsCut;
        // Of 200 draws, 1 skips 9 to 59 hours, 5 set a latency of 0, 0.2 or 0.4 seconds, and 6
        // donate; the rest do nothing.
        switch (dice.Next(200))
        {
            case 0:
                party.Skip(TimeSpan.FromHours(dice.Next(9, 60)));
                break;
            case < 6:
                game.Latency = dice.Next(3) * 0.2;
                break;
            case < 12:
                game.Guilds.DonateGuild(dice.Next(12));
                break;
        }
    }

    private bool Press(GuildGame game)
    {
        // Has to come first, as reading the host makes this player's panels the current ones.
        Hands hands = new(game.Host);
        switch (PanelManager.Instance?.Top)
        {
            // Also matches when there is no panel at all, so the cases below can rely on an open
            // one.
            case not { IsOpen: true }:
                return false;
            case UIMainMenuPanel:
                return hands.Tap("ButtonGuild");
            // Fills in the form in one case of four; otherwise the panel goes on to the cases
            // below.
            case UICreateGuildPanel charter when dice.Next(4) == 0:
                FillIn(charter, game);
                return false;
            case (BaseGuildDialog or UINoticePanel) and var screen:
                return PressIn(screen, hands);
            case var other:
                other.Close();
                return false;
        }
    }

    /// <summary>Players who could always pay would each sit in a guild of their own.</summary>
    private void FillIn(Panel charter, GuildGame game)
    {
        DataManager.Save.Resources.SetResource(EResource.Gold, dice.Next(5) == 0 ? 30_000 : 0);
        // Each name holds a colour tag and a number in braces, such as {1}, which would show up in
        // a screen that reads names as markup or as a format.
        charter.FindAllBelow<TextInput>().ForEach(input => input.Value = $"<color=red>{{{dice.Next(3)}}} {game}");
    }

    private bool PressIn(Panel screen, Hands hands)
    {
        // Each kind of button has the same chance, however many rows a list has; every second press goes to the kind that has had the fewest.
        IGrouping<string, Button>[] kinds =
        [
            .. Hands.FreeButtons()
                .Where(button => button.FindAbove<Panel>() == screen && IsWanted(button.Name))
                .GroupBy(static button => button.Name.TrimEnd(Digits)),
        ];
        // Escape counts as a press but not in the statistics. It is also the way out of a screen
        // without wanted buttons, and it guarantees that a kind exists below.
        if (kinds.Length == 0 || dice.Next(25) == 0)
        {
            hands.Tap(Key.Escape);
            return true;
        }

        IGrouping<string, Button> kind = dice.Next(2) == 0 ? kinds[dice.Next(kinds.Length)] : kinds.MinBy(one => Pressed.GetValueOrDefault(one.Key))!;
        Pressed[kind.Key] = Pressed.GetValueOrDefault(kind.Key) + 1;
        hands.Tap(kind.ElementAt(dice.Next(kind.Count())));
        return true;
    }

    /// <summary>Battles have checks of their own, and a guild that is given up whenever it can be never gets members.</summary>
    private bool IsWanted(string button) => button != "ButtonPlayGuildEvent" && (button is not ("ButtonDelete" or "ButtonLeave") || dice.Next(8) == 0);

    private void Check()
    {
        // Every connection is restored before the common wait, because one player's commands can
        // change what the others hold.
        foreach (GuildGame game in party.Games)
            (game.IsCut, game.Latency) = (false, 0);
        party.Run(SettleSeconds);

        foreach (GuildGame game in party.Games)
        {
            GameGuildService guilds = game.Guilds;
            // An offline player could not answer the reads below, so only this one problem is
            // noted for it.
            if (Report(!guilds.IsOnline, $"{game} has not come back online."))
                continue;

            string id = guilds.Member.PlayerId;
            Report(WaitingPanel.IsShown, $"{game} is left with the waiting overlay.");
            Report(PanelManager.Instance!.Object.FindAllBelow<Image>().Exists(static image => image is { Name: "Spinner", IsSeen: true }), $"{game} is left with a spinner.");
            Report(guilds.IsLockUpdateListenMemberChange, $"{game} would miss the next kick.");
            Report(game.Host.Get<GuildOutbox>().Entries.Count > 0, $"{game} has commands left in the outbox.");
            Report(guilds.UserSave.GuildId != guilds.Member.GuildId, $"{game} has saved another guild.");
            Compare(game, "member", guilds.Member, Json(game, guilds.MemberService.GetMember(id)));
            Compare(game, "guild", guilds.OwnGuild, Json(game, guilds.GuildService.GetGuilds(id)));
            // Without a guild there is no activity to compare.
            if (guilds.OwnGuild != null)
                Compare(game, "activity", guilds.ActivityPackage, Json(game, guilds.GuildActivityService.FetchGuildActivity(id)));
            // Sorted by member, because the comparison is between texts and another order would
            // count as a difference. A player who is not leader must hold an empty list.
            Compare(
                game,
                "requests",
                guilds.AllRequestJoinMyGuild.OrderBy(static request => request.MemberId, StringComparer.Ordinal).ToList(),
                guilds.IsLeader ? Json(game, guilds.RequestService.GetAllRequestsToGuild(guilds.Member.GuildId)) : "[]");
        }
    }

    /// <summary>
    /// Comparing the written JSON covers every written field without needing equality on the types,
    /// and null matches only null.
    /// </summary>
    private void Compare<T>(GuildGame game, string what, T held, string stored) =>
        Report(GuildJson.Write(held) != stored, $"{game} holds the {what} {GuildJson.Write(held)}, the store {stored}.");

    /// <summary>
    /// Hands the condition back, so that a caller can report and branch in one step, as the loop in
    /// Run and the offline test in Check do.
    /// </summary>
    private bool Report(bool isWrong, string problem)
    {
        if (isWrong)
            Problems.Add(problem);
        return isWrong;
    }
}
