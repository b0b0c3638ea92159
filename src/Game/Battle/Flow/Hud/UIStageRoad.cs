/*
 * Draws up to five diamonds for the block of stages that holds the current one. FindStages serves
 * as the visibility test and also rebuilds the list of sprites when the stage of the run has
 * changed. Draw only reads that list and the stage stored with it.
 */
using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Diamonds for the five stages around the current one: gold when reached, red for a boss. Hidden in a run of a single stage.</summary>
public sealed class UIStageRoad : Widget
{
    private const int Stages = 5;
    private const float Pitch = 40;
    private const float Diamond = 34;

    private readonly Sprite ahead = Sprites.Get("ui-kit-4/stage");
    private readonly Sprite reached = Sprites.Get("ui-kit-4/stage.on");
    private readonly Sprite boss = Sprites.Get("ui-kit-4/stage.boss");
    private readonly List<Sprite> diamonds = [];
    private int current = -1;

    public UIStageRoad()
    {
        Size = new Vector2(Stages * Pitch, Diamond);
        IsShown = FindStages;
    }

    private bool FindStages()
    {
        // With no new stage to show, the answer rests on the list built earlier.
        if (GameController.Instance?.GetSession() is not { IsPlaying: true, MemoryMap: { RoomId.Count: > 1 } road } run || run.CurrentStage == current)
            return diamonds.Count > 0;

        current = run.CurrentStage;
        DungeonWorldEntity? bosses = run.Mode == GameMode.Normal ? DataManager.Base.DungeonWorld.Get(run.CurrentDungeon) : null;
        // Integer division finds the start of the block: stage 7 gives 5, so stages 5 to 9 are
        // shown, or fewer if the road ends before.
        int first = current / Stages * Stages;
        diamonds.Clear();

        // The boss table counts stages from one, the run from zero. A boss is tested first, so it
        // stays red after it has been reached.
        for (int stage = first; stage < Math.Min(first + Stages, road.RoomId.Count); stage++)
            diamonds.Add(bosses?.Get(stage + 1) != null ? boss : stage <= current ? reached : ahead);

        return true;
    }

    protected override void Draw(Batch batch)
    {
        for (int i = 0; i < diamonds.Count; i++)
        {
            // The current stage pulses between 1.12 and 1.28 times the base size.
            float size = Diamond * (i == current % Stages ? 1.2f + 0.08f * (float)Math.Sin(RealTime.Now * 4) : 0.9f);
            Vector2 centre = DrawnArea.Centre + new Vector2((i - (diamonds.Count - 1) / 2f) * Pitch, 0);
            batch.Image(diamonds[i], Matrix3x2.Identity, Bounds.Around(centre, new Vector2(size)), Color.White);
        }
    }
}
