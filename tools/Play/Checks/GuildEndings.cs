/*
 * Plays one guild boss battle up to a random moment, then fires five endings back to back and
 * checks that the game settled on one outcome. The seed sets the event, the earlier falls, the
 * wait and the order of endings, so a reported seed can be run again.
 */
using Game.Battle;
using Game.Data;
using Game.Guilds;
using Game.Modes;
using Game.UI;

namespace Play;

/// <summary>Forces a guild boss's fall, the hero's death and the time-out into one step, in an order that the seed decides.</summary>
public static class GuildEndings
{
    /// <summary>What went wrong; null if the battle had one end and one donation of the points that it showed.</summary>
    public static string? Force(ulong seed)
    {
        RandomSource dice = new(seed);
        int guildEvent = (int)(seed % GuildRuns.Events);
        using HeadlessGame game = GuildRuns.NewMember(guildEvent, new HostOptions { Seed = seed });
        Host host = game.Host;
        int donations = 0;
        // Subscribed before the battle starts, so a second donation shows up as a count of 2.
        host.Get<GuildOutboxSender>().Settled += _ => donations++;
        HeadlessGame.SetHeroLevel(100);
        GuildRuns.Start(host, guildEvent, GuildRuns.BossStage);
        int earlier = dice.Range(0, 3);
        BossGuild boss = GuildRuns.Fell(host, earlier);
        host.Run(dice.Range(0f, 3f));

        ActorBase hero = GuildRuns.Battle!.GetMainActor()!;
        UIBossGuildTimerPanel timer = GuildRuns.Timer!;
        List<Action> endings =
        [
            () => boss.HealthHandler!.SetHealth(0),
            boss.Dead,
            () => hero.HealthHandler!.SetHealth(0),
            () => timer.SecondsLeft = 0,
            static () => Messenger.Broadcast(EventKey.BossGuildTimeout),
        ];
        // No frame runs between the endings, so each one meets whatever state the ones before it
        // left.
        foreach (Action ending in endings.OrderBy(_ => dice.Range(0f, 1f)).ToArray())
            ending();

        // The result panel and the donation need frames to arrive, so the counts are read only
        // after this.
        host.Run(8);
        int points = GuildRuns.Battle.CurrentGuildPoint;
        int results = PanelManager.Instance!.GetPanels<UIGuildEventEndGamePanel>().Count;
        bool isResultOnTop = PanelManager.Instance.Top is UIGuildEventEndGamePanel;
        int saved = DataManager.Save.Get<GameGuildEventSaves>().Get(guildEvent).GetAllGuildPoint();
        int stored = host.Get<GameGuildService>().ActivityPackage.GuildPoint;
        // The last boss may or may not count, depending on which ending came first: after 2
        // earlier falls, 2 or 3 points pass.
        return results == 1 && isResultOnTop && donations == 1 && points - earlier is 0 or 1 && saved == points && stored == points
            ? null
            : $"seed {seed}: {results} results under {PanelManager.Instance.Top?.Name}, {donations} donations, {earlier} earlier falls, {points} points, {saved} saved, {stored} stored";
    }
}
