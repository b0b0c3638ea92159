namespace Game.Battle;

/// <summary>The handler of actors without a figure, such as doors and crates.</summary>
public sealed class EmptyAnimationHandler : AnimationHandler;

/// <summary>The handler of objects that only play clips by name, such as those of skills.</summary>
public sealed class SimpleAnimationHandler : Component, IAnimationHandler
{
    private Figure? Figure => field ??= Object.FindBelow<Figure>(withInactive: true) ?? Object.FindAbove<Figure>();

    public Figure? GetAnimationComponent() => Figure;

    public SceneObject GetTransform() => Object;

    public ClipEntry? SetAnimation(int track, string animationName, bool isLoop = false) => Figure?.Play(track, animationName, isLoop);

    public ClipEntry? SetAnimation(string animationName, bool isLoop = false) => SetAnimation(0, animationName, isLoop);

    public ClipEntry? AddAnimation(int track, string animationName, bool isLoop, float delay = 0) =>
        Figure?.Queue(track, animationName, isLoop, delay);

    public void Clear() => Figure?.Reset();

    public void ClearTracks() => Figure?.ClearAll();
}
