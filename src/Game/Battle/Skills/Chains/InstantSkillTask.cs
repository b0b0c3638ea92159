namespace Game.Battle;

/// <summary>A skill step that does one thing and completes.</summary>
public abstract class InstantSkillTask : SkillTask
{
    protected abstract void Apply();

    protected sealed override Task Act()
    {
        Apply();
        return Task.CompletedTask;
    }
}
