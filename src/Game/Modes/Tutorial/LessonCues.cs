using Game.Battle;

namespace Game.Modes;

/// <summary>
/// Starts the lesson that the map assigns to the hero's position. A hero who goes back gets the earlier lesson again,
/// and a player who makes no progress is reminded.
/// </summary>
public sealed class LessonCues(TutorialGameController battle, GameTutSO prompts) : Component
{
    /// <summary>A delay after landing, so that the finished lesson is praised first.</summary>
    private const float SecondsToSettle = 0.25f;

    private const float SecondsToRemind = 2;

    private MapLayout? map;
    private TutorialLesson? wanted;
    private TutorialLesson? started;
    private float sinceWanted;
    private float sinceStep;

    /// <summary>The cue of a cell is the nearest one that lies to its left and not above it.</summary>
    public static TutorialLesson? LessonAt(MapLayout map, MapCell cell)
    {
        (string Name, MapCell Cell)? best = null;
        for (int i = 0; i < map.Cues.Count; i++)
        {
            MapCell at = map.Cues[i].Cell;
            if (at.X <= cell.X && at.Y <= cell.Y && (best is not { Cell: var other } || (at.X, at.Y).CompareTo((other.X, other.Y)) > 0))
                best = map.Cues[i];
        }

        return best is { Name: var name } ? TutorialLesson.Find(name) : null;
    }

    /// <summary>The room's first lesson is announced at once and waits for the stage to start.</summary>
    public void Enter(MapLayout map)
    {
        this.map = map;
        wanted = LessonAt(map, map.Start);
        Start(wanted);
    }

    protected override void OnUpdate(float delta)
    {
        if (map == null || !battle.IsReady)
            return;

        TutorialLesson? here = battle.GetMainActor() is { MoveHandler.IsGrounded: true } hero ? LessonAt(map, map.CellAt(hero.GetMidPos())) ?? wanted : wanted;
        if (here == TutorialLesson.Shoot && battle.IsStageCleared)
            here = TutorialLesson.Run;

        // It tells the player to run to the light, which is that of the open portal.
        if (here == TutorialLesson.Run && battle.Portal is not { IsOpen: true })
            return;

        sinceWanted = here == wanted ? sinceWanted + delta : 0;
        sinceStep = prompts.IsStepRunning || prompts.Lesson == TutorialLesson.Run ? 0 : sinceStep + delta;
        wanted = here;
        if (wanted != started ? sinceWanted >= SecondsToSettle : sinceStep >= SecondsToRemind)
            Start(wanted);
    }

    private void Start(TutorialLesson? lesson)
    {
        (started, sinceStep) = (lesson, 0);
        if (lesson != null)
            Messenger.Broadcast(lesson.Event);
    }
}
