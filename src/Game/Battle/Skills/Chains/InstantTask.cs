namespace Game.Battle;

/// <summary>A step without a caster that does one thing and completes.</summary>
public abstract class InstantTask : BaseTask
{
    protected abstract void Apply();

    protected sealed override Task Act()
    {
        Apply();
        return Task.CompletedTask;
    }
}
