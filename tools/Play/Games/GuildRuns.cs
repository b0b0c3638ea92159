using Game.Battle;
using Game.Data;
using Game.Guilds;
using Game.Modes;
using Game.UI;

namespace Play;

/// <summary>Plays guild events.</summary>
public static class GuildRuns
{
    public const int Events = 3;
    public const int BossStage = 2;

    private const double Timeout = 60;

    private static readonly DateTime Monday = new(2030, 1, 7, 12, 0, 0, DateTimeKind.Utc);

    public static GuildEventGameController? Battle => HeadlessGame.Battle as GuildEventGameController;

    public static BossGuild? Boss => Battle?.GetEnemySpawnHandler().Enemies.OfType<BossGuild>().FirstOrDefault();

    public static UIBossGuildTimerPanel? Timer => PanelManager.Instance?.GetPanel<UIBossGuildTimerPanel>();

    /// <summary>Noon of a day on which that event is played.</summary>
    public static DateTime DayOf(int guildEvent) => Monday.AddDays(guildEvent);

    /// <summary>A game at home on the day of an event, whose player leads a guild.</summary>
    public static HeadlessGame NewMember(int guildEvent, HostOptions? options = null)
    {
        HeadlessGame game = new((options ?? new HostOptions()) with { UtcStart = DayOf(guildEvent) }, guilds: new GuildSettings { Folder = options?.Folder });
        game.GoHome();
        game.Host.LinkAccount("Ada");
        game.Host.FoundGuild("Foxes");
        game.GoHome();
        return game;
    }

    /// <summary>Spends the play of the player's present hero, and waits for the battle.</summary>
    /// <param name="stage">Counted from 0; the stages before it are skipped without their cards.</param>
    public static void Start(Host host, int guildEvent, int stage = 0)
    {
        if (host.Get<GuildEventServices>().Play(guildEvent, PlayType.Mine, HeroGameplayDataModel.Own()) is not EGuildPlay.Allowed and var refusal)
            throw new InvalidOperationException($"The guild event {guildEvent} cannot be played: {refusal}.");

        Enter(host, stage);
    }

    /// <summary>The same without spending a play, and whatever the day.</summary>
    public static void Open(Host host, int guildEvent, int stage = 0)
    {
        LevelStarter.Instance.StartLevel(GameMode.GuildEvent, guildEvent);
        Enter(host, stage);
    }

    /// <summary>Leaves the boss's introduction, if it is shown, and waits until the boss can be hurt.</summary>
    public static BossGuild AwaitBoss(Host host)
    {
        bool isThere = host.RunUntil(static () =>
        {
            (PanelManager.Instance?.Top as UINewIntroBossPanel)?.TriggerClose();
            return Boss is { IsDead: false, IsRising: false, IsActivated: true, CanFocusOn: true } && Battle!.GetMainActor()!.IsActivated;
        }, Timeout);
        return isThere ? Boss! : throw new TimeoutException($"The guild boss has not come: {HeadlessGame.Describe()}");
    }

    /// <summary>Fells the boss without the hero's help, and waits for each of his returns.</summary>
    public static BossGuild Fell(Host host, int times)
    {
        for (int i = 0; i < times; i++)
            AwaitBoss(host).HealthHandler!.SetHealth(0);
        return AwaitBoss(host);
    }

    /// <summary>A bot against an event's boss in one of his looks, without a time limit.</summary>
    public static BossDuel Duel(int guildEvent, int look, BotProfile player) => new(player, game =>
    {
        game.GoHome();
        PreparedSave.Apply(game.Host, dungeon: 5);
        LevelStarter.Instance.StartLevel(GameMode.GuildEvent, guildEvent);
        Enter(game.Host, BossStage);
        Fell(game.Host, look - 1);
        Timer!.Stop();
    });

    /// <summary>One play of a bot who has just reached a world, counted from 0.</summary>
    public static (int Points, double BossSeconds, RunReport Report) Try(int guildEvent, int dungeon, BotProfile profile, ulong seed)
    {
        using HeadlessGame game = NewMember(guildEvent, new HostOptions { Seed = seed });
        PreparedSave.Apply(game.Host, dungeon, profile.PlayTime);
        Start(game.Host, guildEvent);
        RunReport report = game.Play(new Bot(profile, seed));
        return (Battle!.CurrentGuildPoint, report.Stages.Skip(BossStage).Sum(static stage => stage.Seconds), report);
    }

    private static void Enter(Host host, int stage)
    {
        LevelStarter.Instance.Session!.JoinStage(stage);
        if (!host.RunUntil(static () => Battle != null, Timeout))
            throw new TimeoutException("The guild event has not begun.");
    }
}
