/*
 * Plays one tower floor to a chosen end on a game that is kept between calls, and reports what
 * differs afterwards. The constructor prepares the save and picks the cards once; each Play then
 * starts the floor, has End bring about the wanted outcome, and visits the same campaign room
 * again. The room's stats and a census of the host are compared with those taken in the first
 * Play, before any floor was started. Dispose ends the shared game.
 */
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Modes;
using Game.UI;

namespace Play;

/// <summary>Ends floors in every way and plays a campaign room after each, to find whatever a floor leaves behind.</summary>
public sealed class TowerSoak : IDisposable
{
    private const double SecondsToSettle = 2;
    private const double SecondsOfFight = 8;
    /// <summary>
    /// Counted on RealTime, whereas SecondsOfFight is counted on Clock.
    /// </summary>
    private const double LongestFloor = 400;

    /// <summary>Offence, then health and healing, then wards against a blow.</summary>
    public static IReadOnlyList<EBuff[]> Wishlists { get; } =
    [
        [EBuff.DoubleShoot, EBuff.DoubleBarrel, EBuff.PoisonAttack, EBuff.TrackingBullet, EBuff.Berserk],
        [EBuff.Tanker, EBuff.Tanker, EBuff.LifeSteal, EBuff.BandAid, EBuff.FieldMedic],
        [EBuff.BubbleShield, EBuff.DodgeMaster, EBuff.AllIn, EBuff.FreezeAttack, EBuff.Stress],
    ];

    private readonly HeadlessGame game;
    private readonly Bot bot;
    private readonly int floor;
    private readonly EBuff[] wishlist;
    /// <summary>
    /// This and the baseline are filled by the first Play and then kept, so later floors are
    /// compared with the state before the first one.
    /// </summary>
    private string? plainRoom;
    private Dictionary<string, int>? baseline;

    /// <param name="floor">Counted from 0.</param>
    public TowerSoak(int floor, EBuff[] wishlist, int seed)
    {
        (this.floor, this.wishlist) = (floor, wishlist);
        game = TowerRuns.Prepare(floor, seed);
        bot = new Bot(BotProfile.Good with { ReadingSeconds = 0.5f }, (ulong)seed);
        Array.ForEach(wishlist, game.Host.Get<TowerService>().Pick);
    }

    private Host Host => game.Host;

    /// <summary>The ways in which this floor can end.</summary>
    public IEnumerable<EFloorEnd> Ends =>
        Enum.GetValues<EFloorEnd>().Where(end => end != EFloorEnd.OutOfTime || Host.Get<TowerService>().ChallengeOf(floor).Challenge == EChallenge.Time);

    /// <summary>Returns what went wrong.</summary>
    public List<string> Play(EFloorEnd end)
    {
        // The visit comes before the census, so that whatever a campaign visit itself leaves is
        // part of the baseline and is not blamed on the floor.
        plainRoom ??= VisitCampaign();
        baseline ??= Census.Take(Host);
        List<string> problems = [];
        TowerGameController battle = TowerRuns.Start(game, floor);
        // Only the presence of a card is checked, so a card picked twice passes even if it was
        // cast once.
        if (wishlist.Any(card => battle.GetMainActor()!.BuffHandler.GetBuff(card) == null))
            problems.Add("a card of the wishlist was not cast");
        if (!End(battle, end))
            problems.Add($"it did not end as planned: {HeadlessGame.Describe()}");

        game.LeaveResult();
        if (VisitCampaign() is var room && room != plainRoom)
            problems.Add($"the campaign afterwards has {room} in place of {plainRoom}");
        // A missing session does not match the pattern either, and is reported too.
        if (DataManager.Save.TowerSession is not { IsPlaying: false, LootData: [] })
            problems.Add("its run was not cleared");
        // Taken after a campaign visit, as the baseline was, so that both counts are made at the
        // same point.
        problems.AddRange(Census.Leftovers(baseline, Census.Take(Host)).Select(static leftover => $"it left behind {leftover}"));
        return [.. problems.Select(problem => $"floor {floor + 1}, {end}: {problem}")];
    }

    public void Dispose() => game.Dispose();

    private static string StatsOf(ActorBase actor) => $"{actor.Object.TemplateId} {actor.GetHealthPoint()}/{actor.GetStatValue(StatKey.Hp)}/{actor.GetStatValue(StatKey.Dmg)}";

    private bool End(TowerGameController battle, EFloorEnd end)
    {
        ActorBase hero = battle.GetMainActor()!;
        // The hero cannot be hurt while the bot fights, so the floor does not end in a fall before
        // its planned end. Winning and running out of time return from inside the block and keep
        // the lock to the last; falling and quitting come after its release.
        using (hero.Locks.Damage.Hold())
        {
            for (double until = Clock.Now + SecondsOfFight; Clock.Now < until && !battle.IsStageCleared; Host.Frame())
                bot.Act(game.Hands);
            game.Hands.LetGo();
            if (end == EFloorEnd.Win)
                return AwaitResult(EBattleResult.Win, () => TowerRuns.Rush(battle));
            // Nothing is pushed here but released hands: the floor's own clock has to bring the
            // defeat.
            if (end == EFloorEnd.OutOfTime)
                return AwaitResult(EBattleResult.Lose, game.Hands.LetGo);
        }

        if (end == EFloorEnd.Fall)
            return AwaitResult(EBattleResult.Lose, () => hero.HealthHandler!.SetHealth(0));

        battle.Leave();
        return Host.RunUntil(static () => HeadlessGame.IsAtHome);
    }

    /// <summary>
    /// Calls push before each frame until the tower's end panel is on top, then tells whether it
    /// shows the wanted result. False also means that LongestFloor passed without that panel.
    /// </summary>
    private bool AwaitResult(EBattleResult result, Action push)
    {
        for (double until = RealTime.Now + LongestFloor; RealTime.Now < until; Host.Frame())
        {
            if (PanelManager.Instance!.Top is UITowerEndGamePanel panel)
                return panel.Outcome.Result == result;

            push();
            // Any other panel on top of the battle is answered by the bot, as it could keep the
            // floor from going on.
            if (PanelManager.Instance.Top is { } top and not GameUIPanel)
                bot.Answer(top, game.Hands);
        }

        return false;
    }

    /// <summary>The stats of hero and enemies at the start of the campaign's first room.</summary>
    private string VisitCampaign()
    {
        // The room is named rather than drawn, as the stats of two visits can only be compared for
        // the same room.
        game.StartRunAt(stage: 1, room: DataManager.Base.Dungeon.GetDungeon(0).GetStage(0).RoomRandom[0].RoomId);
        BaseGameplayController battle = HeadlessGame.Battle!;
        // Before the enemies are there, the text would hold the hero alone.
        Host.RunUntil(() => battle.GetEnemySpawnHandler().Enemies.Count > 0);
        string stats = string.Join(", ", battle.GetEnemySpawnHandler().Enemies.Prepend(battle.GetMainActor()!).Select(StatsOf));
        battle.Leave();
        game.LeaveResult();
        Host.Run(SecondsToSettle);
        return stats;
    }
}
