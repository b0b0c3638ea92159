using Game.Battle;
using Game.Data;
using Game.Modes;

namespace Content.Maps;

/// <summary>
/// Walks the rooms of the tutorial in their order, with the moves that have been taught by then: each can be passed with
/// them, and none without the move that it teaches. No prompt asks for a move that its place no longer needs.
/// </summary>
internal static class TutorialCheck
{
    /// <param name="maps">All maps, by name.</param>
    public static ILookup<string, MapProblem> Find(IReadOnlyDictionary<string, MapLayout> maps) =>
        Walk(DataManager.Base.Dungeon.GetDungeon(TutorialGameController.DungeonId).Stages
            .SelectMany(static stage => stage.Stage.RoomRandom)
            .Select(room => maps.GetValueOrDefault(room.Map))
            .OfType<MapLayout>());

    public static ILookup<string, MapProblem> Walk(IEnumerable<MapLayout> rooms)
    {
        HashSet<ELeg> known = [];
        List<(string Map, MapProblem Problem)> problems = [];
        foreach (MapLayout map in rooms)
        {
            ELeg[] taught = [.. map.Cues.Select(static cue => TutorialLesson.Find(cue.Name)?.Teaches).OfType<ELeg>().Except(known)];
            known.UnionWith(taught);
            problems.AddRange(Cues(map).Concat(new MapCheck(map, known).Find()).Concat(Shortcuts(map, known, taught)).Concat(LatePrompts(map, known)).Select(problem => (map.Name, problem)));
        }

        return problems.ToLookup(static found => found.Map, static found => found.Problem);
    }

    private static IEnumerable<MapProblem> Cues(MapLayout map)
    {
        foreach ((string name, MapCell cell) in map.Cues.Where(static cue => TutorialLesson.Find(cue.Name) == null))
            yield return map.ProblemAt(cell, $"there is no lesson \"{name}\"");
        if (LessonCues.LessonAt(map, map.Start) == null)
            yield return map.ProblemAt(map.Start, "the hero would start without a lesson");
    }

    private static IEnumerable<MapProblem> Shortcuts(MapLayout map, HashSet<ELeg> known, ELeg[] taught) =>
        from move in taught
        where new RouteGraph(map, [.. known.Except([move])]).ReachableFrom(map.Start).Contains(map.Portal)
        select map.ProblemAt(map.Portal, $"the portal can be reached without the move that the room teaches ({move})");

    /// <summary>A hero who has made the move and walks back a little must not be asked for it again.</summary>
    private static IEnumerable<MapProblem> LatePrompts(MapLayout map, HashSet<ELeg> known) =>
        from move in known
        let others = new RouteGraph(map, [.. known.Except([move])])
        from place in others.Places
        where LessonCues.LessonAt(map, place)?.Teaches == move && place != map.Start && others.ReachableFrom(place).Contains(map.Portal)
        select map.ProblemAt(place, $"the prompt here asks for a move ({move}) without which the portal can be reached");
}
