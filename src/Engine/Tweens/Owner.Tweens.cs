namespace Engine;

public abstract partial class Owner
{
    /// <summary>Waits until a tween has ended, completed or not.</summary>
    public FlowWait Until(Tween tween) => Until(() => !tween.IsRunning);
}
