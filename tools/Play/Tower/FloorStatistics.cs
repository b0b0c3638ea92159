using Game.Battle;
using Game.Modes;

namespace Play;

/// <summary>How the usual player fares on one floor with the strength of its level.</summary>
/// <param name="Floor">Counted from 0.</param>
/// <param name="RoomsClearedUnhurt">On a floor with one hit point, in how many of its rooms a good player has managed that.</param>
public sealed record FloorStatistics(int Floor, ChallengeData Challenge, int Rooms, IReadOnlyList<FloorTry> Tries, int? RoomsClearedUnhurt)
{
    /// <summary>The good player gives up a room after this many tries at its floor.</summary>
    private const int MostAttempts = 40;

    public double Won => Tries.Count(static one => one.End == ERunEnd.Won) / (double)Tries.Count;

    /// <summary>Three tries of four on a floor without a rule, one of two on the others.</summary>
    public double Aim => Challenge.Challenge == EChallenge.Normal ? 0.75 : 0.5;

    public static FloorStatistics Measure(int floor, int tries, int seed)
    {
        using HeadlessGame game = TowerRuns.Prepare(floor, seed + 1000 * floor);
        ChallengeData challenge = game.Host.Get<TowerService>().ChallengeOf(floor);
        int rooms = game.Host.Get<TowerDungeonTable>().Floors.GetStage(floor).RoomRandom.Count;
        FloorTry[] usual = [.. PlayOn(BotProfile.Usual).Take(tries)];
        int? unhurt = challenge.Challenge != EChallenge.OneHealth ? null
            : PlayOn(BotProfile.Good).Take(MostAttempts).Where(static one => one is { End: ERunEnd.Won, WasHurt: false }).DistinctBy(static one => one.Room).Take(rooms).Count();
        return new FloorStatistics(floor, challenge, rooms, usual, unhurt);

        IEnumerable<FloorTry> PlayOn(BotProfile player) => Enumerable.InfiniteSequence(seed, 1).Select(number => FloorTry.Play(game, floor, new Bot(player, (ulong)number)));
    }

    public override string ToString()
    {
        FloorTry[] wins = [.. Tries.Where(static one => one.End == ERunEnd.Won)];
        string rule = string.Join(' ', Challenge.ExtraParam.Prepend($"{Challenge.Challenge}"));
        string unhurt = RoomsClearedUnhurt is { } cleared ? $"{cleared} of {Rooms}" : "";
        return $"| {Floor + 1,5} | {rule,-15} | {Won,4:0%} | {Aim:0%} | {wins.Median(static one => one.Seconds),7:0} | {Tries.Median(static one => one.Health),6:0%} | {unhurt,-6} |";
    }
}
