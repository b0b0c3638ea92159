using Game.Visuals;

namespace Game.Modes;

/// <summary>The skeleton of the dummy: a sack on a post that sways, and rocks when it is hit.</summary>
internal static class StrawFigure
{
    public static Skeleton Create() => new(DummyActor.Id, [.. Sprites.PartsOf("enemy-dummy").Select(static part => new SkinPart(part))], clips:
    [
        Sway("idle"),
        Sway("move"),
        EnemyClips.GetHit(),
        EnemyClips.Die(),
        EnemyClips.Appear(),
    ]);

    private static Clip Sway(string name) => Clip.Cycle(name, 3).Turn("body", (0, -1.5f), (1.5f, 1.5f)).Turn("head", (0.3f, -3), (1.8f, 3));
}
