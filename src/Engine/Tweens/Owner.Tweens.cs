namespace Engine;

public abstract partial class Owner
{
    /// <summary>Waits until a tween is over, completed or not.</summary>
    public FlowWait Until(Tween tween) => Until(() => !tween.IsRunning);
}
