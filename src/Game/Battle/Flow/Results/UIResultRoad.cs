/*
 * Adds a mark for each stage when the widget is created, then lights the cleared ones with a tween
 * that raises one shared number. Each mark compares that number with its own index when its sprite
 * is asked for, so the tween need not touch the marks.
 */
using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>The stages of a run as a row of marks, with a medal for each boss. The cleared ones light up one after another.</summary>
internal sealed class UIResultRoad : Row
{
    private const float LongestCount = 1.2f;
    private const float SecondsPerStage = 0.09f;

    private readonly BattleOutcome outcome;
    private float lit;

    public UIResultRoad(BattleOutcome outcome) => (this.outcome, Spacing) = (outcome, 2);

    protected override void OnCreated()
    {
        // Without a dungeon entity the bosses are unknown, and all marks are plain.
        DungeonEntity? stages = GameController.Instance?.GetDungeonEntity();
        for (int stage = 0; stage < outcome.StageCount; stage++)
            Add(Mark(stage, stages != null && HasBoss(stages.GetStage(stage))));

        // Five stages take 0.45 s; from 14 on the limit of 1.2 s applies and the marks light
        // faster.
        float seconds = MathF.Min(outcome.StagesCleared * SecondsPerStage, LongestCount);
        Tweens.Count(this, 0, outcome.StagesCleared, seconds, count => lit = count).After(0.3f);
    }

    /// <summary>
    /// A single boss in any wave of any possible room is enough. An enemy missing from the table
    /// does not count as one.
    /// </summary>
    private static bool HasBoss(DungeonStageEntity stage) => stage.RoomRandom
        .SelectMany(static room => room.Waves.Values)
        .SelectMany(static wave => wave.EnemiesWave)
        .Any(static row => DataManager.Base.Enemy.Get(row.Enemy)?.IsBoss == true);

    /// <summary>
    /// The comparison is strict: when the count ends at 3, marks 0 to 2 are lit and mark 3 is not.
    /// </summary>
    private Image Mark(int stage, bool isBoss) => isBoss
        ? new Image { Size = new Vector2(60), Sprite = () => lit > stage ? "ui-kit-4/medal.on" : "ui-kit-4/medal.off" }
        : new Image { Size = new Vector2(24), Sprite = () => lit > stage ? "ui-kit-4/stage.on" : "ui-kit-4/stage" };
}
