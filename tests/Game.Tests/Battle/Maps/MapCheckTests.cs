using Content;
using Content.Maps;
using Game.Battle;
using Game.Data;

namespace Game.Tests;

public sealed class MapCheckTests
{
    [Fact]
    public void Every_map_is_playable_and_fits_its_rooms()
    {
        IReadOnlyList<Problem> problems = RoomCheck.Find(Workspace.Find());

        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    [Theory]
    [InlineData(".....S..?..E. #############", "the letter '?' is unknown")]
    [InlineData(".....S....... #############", "needs one portal")]
    [InlineData(".....S.E. ###############", "has 9 cells")]
    [InlineData("sky:plaid .....S.....E. #############", "no sky")]
    [InlineData(".....S.....E. ########.####", "hole")]
    [InlineData(".S.........E. #############", "move pad")]
    [InlineData("........#.... .....S..#..E. #############", "portal cannot be reached")]
    [InlineData("............. ........###.. ........#0#.. .....S..###E. #############", "P0 does not stand free")]
    [InlineData("..#####...... ..#...#...... ..#.0.#.S..E. #############", "P0 is out of the hero's reach")]
    [InlineData("........0.... .....S.....E. #############", "P0 needs ground")]
    [InlineData("letters:f_fern ........f.... .....S.....E. #############", "fern floats")]
    [InlineData("type:Boss .....S..G..E. #############", "normal rooms only")]
    public void A_broken_map_is_reported(string lines, string message) =>
        Assert.Contains(Check(lines.Replace(' ', '\n').Replace('_', ' ')), problem => problem.Message.Contains(message));

    [Theory]
    [InlineData(6, "...", null)]
    [InlineData(7, "...", "no way leads from here")]
    [InlineData(7, ".J.", null)]
    [InlineData(7, "*..", "once the ice is broken")]
    public void A_pit_needs_a_way_out(int depth, string bottom, string? message)
    {
        string pit = string.Join('\n', [".....S......E.", .. Enumerable.Repeat("#######...####", depth - 1), $"#######{bottom}####", "##############"]);

        List<MapProblem> problems = Check(pit);

        Assert.Equal(message == null ? 0 : 1, problems.Count);
        Assert.All(problems, problem => Assert.Contains(message!, problem.Message));
    }

    [Theory]
    [InlineData(ESpawnPoint.P7, "names P7")]
    [InlineData(ESpawnPoint.P0, "next to the hero")]
    public void A_row_that_does_not_fit_its_map_is_reported(ESpawnPoint point, string message)
    {
        DungeonRoomEntity room = new();
        room.AddWave(new DungeonWaveEntity { EnemiesWave = [new EnemyWaveEntity { Enemy = "Enemy0", SpawnPoint = point }] });

        MapProblem problem = Assert.Single(RoomCheck.FindMisfits(MapReader.Read("Test", ".....S.0...E.\n#############"), room));

        Assert.Contains(message, problem.Message);
    }

    private static List<MapProblem> Check(string text)
    {
        using Host host = App.Startup.Start();
        return [.. new MapCheck(MapReader.Read("Test", text)).Find()];
    }
}
