using Engine;
using Game.Battle;
using Game.Data;

namespace Viewer;

/// <summary>The rooms of the range. P0 to P3 hold Mossbacks, P4 to P6 Duskwings and P7 to P9 Logbacks.</summary>
public static class RangeMaps
{
    public static MapLayout Yard => field ??= MapReader.Read("Range", """
        origin: 0
        letters: l lamp, c column.broken, o column, s statue, n lantern, b bush, t toadstools, w flowers, f fern

        ##......................................
        ##..............4...........5...........
        ##......................................
        ##..................2.w.................
        ##.........====...======...====.........
        ##......................................
        ##....7t..................f.....8.......
        ##..=====....===........===....=====....
        ##......................................
        ##......................................
        ##.ltS....0..b.s.c..9...n.w1..o.f..l.E##
        ########################################
        """);

    /// <summary>Everything that can stand in a room. The first crate falls into place.</summary>
    public static MapLayout Workshop => field ??= MapReader.Read("Workshop", """
        origin: 0
        sky: noon
        landscape: forest

        ##......................................
        ##..X...................................
        ##._____..........................G.....
        ##.............................._____...
        ##..................C...................
        ##........WW............+***+...........
        ##........WWW...................U.....##
        ##ZMJ..S..WWW...0...C.C.....1.......E.##
        ########################################
        """);

    /// <summary>Six roots spread over the floor of a room that has none, for the boss who needs them.</summary>
    public static SceneObject CreateRoots(MapLayout room) => Enemy11003_TangledRootPack.Create(
        room with { Objects = [.. Enumerable.Range(1, 6).Select(root => (ERoomObject.Root, new MapCell(room.Width * root / 7, 0)))] });

    public static string EnemyAt(ESpawnPoint point) => point switch
    {
        <= ESpawnPoint.P3 => "Enemy0",
        <= ESpawnPoint.P6 => "Enemy22",
        _ => "Enemy24",
    };
}
