using Engine;
using Game.Battle;
using Game.Data;
using Play;

namespace Bench.Battle;

/// <summary>A bot that cannot be hurt clears every room of the campaign with every gun and leaves it through the portal.</summary>
internal sealed class RoomsGroup : BenchGroup
{
    public override string Name => "battle-rooms";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        RunReport[] rooms = [.. Guns.Ids.AsParallel().SelectMany(PlayAllRooms)];
        RunReport[] failed = [.. rooms.Where(static room => room.End is not (ERunEnd.Stopped or ERunEnd.Won))];
        Array.ForEach(failed, Console.WriteLine);
        report.AtMost($"of {rooms.Length} rooms and guns, those that a bot did not leave", failed.Length, 0, "");
    }

    private static List<RunReport> PlayAllRooms(string gun)
    {
        using HeadlessGame game = new(new HostOptions());
        List<RunReport> reports = [];
        foreach (DungeonEntity dungeon in DataManager.Base.Dungeon.Worlds)
        {
            for (int stage = 1; stage <= dungeon.Stages.Count; stage++)
            {
                foreach (DungeonRoomEntity room in dungeon.GetStage(stage - 1).RoomRandom)
                    reports.Add(PlayRoom(game, dungeon, stage, room, gun));
            }
        }

        return reports;
    }

    private static RunReport PlayRoom(HeadlessGame game, DungeonEntity dungeon, int stage, DungeonRoomEntity room, string gun)
    {
        // Without cards and equipment, it takes twice the enemies' level to kill them in the usual time.
        HeadlessGame.SetHeroLevel(2 * dungeon.GetStage(stage - 1).LevelEnemyStage);
        game.StartRunAt(stage, dungeon.Dungeon, room.RoomId);
        BaseGameplayController battle = HeadlessGame.Battle!;
        battle.ChangeGun(DataManager.Base.Equipment.Require(gun));
        battle.GetMainActor()!.Locks.Damage.Hold();

        RunReport report = game.Play(new Bot(BotProfile.Careful, (ulong)room.RoomId), lastStage: stage);
        LevelStarter.Instance.Leave();
        return report with { Summary = $"{gun}, {report.Summary}" };
    }
}
