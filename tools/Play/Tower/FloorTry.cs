using Game.Battle;
using Game.Modes;

namespace Play;

/// <summary>One try of a bot at a floor.</summary>
/// <param name="Seconds">From the start of the fight until the hero entered the portal or lost.</param>
/// <param name="Health">The hero's share of health when the room was clear or the floor was lost.</param>
/// <param name="WasHurt">Whether any hit reached the hero.</param>
public sealed record FloorTry(int Room, ERunEnd End, double Seconds, float Health, bool WasHurt)
{
    /// <summary>Plays a floor with five random cards, and leaves the game on the home screen.</summary>
    public static FloorTry Play(HeadlessGame game, int floor, Bot bot)
    {
        TowerRuns.PickAnyCards(game.Host);
        TowerGameController battle = TowerRuns.Start(game, floor);
        Observer seen = battle.Object.Add(new Observer());
        RunReport report = game.Play(bot);
        FloorTry result = new(battle.RoomEntity!.RoomId, report.End, seen.Seconds, report.Stages is [var stage] ? stage.Health : 0, seen.WasHurt);
        if (report.End == ERunEnd.Stuck)
        {
            Console.Error.WriteLine(report);
            LevelStarter.Instance.Leave();
        }

        game.LeaveResult();
        return result;
    }

    private sealed class Observer : Component
    {
        private double start;
        private double? end;

        public double Seconds => (end ?? Clock.Now) - start;

        public bool WasHurt { get; private set; }

        protected override void OnEnabled()
        {
            Listen(EventKey.StageStart, () => start = Clock.Now);
            Listen(EventKey.TriggerPortal, () => end = Clock.Now);
            Listen(EventKey.GetHit, (hit, _) => WasHurt |= hit is { Defender: PlayerController, IsHarmless: false });
        }
    }
}
