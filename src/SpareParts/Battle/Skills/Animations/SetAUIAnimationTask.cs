namespace Game.Battle;

/// <summary>Plays an animation on the main track of a figure on a screen.</summary>
public sealed class SetAUIAnimationTask(Figure skeleton, string animation) : InstantTask
{
    public bool IsLoop { get; init; }

    protected override void Apply() => skeleton.Play(0, animation, IsLoop);
}
