namespace Game.Battle;

/// <summary>Waits until the caster's patrol has brought it between two x positions, so that the next step happens in sight.</summary>
public sealed class AwaitStretchTask(float left, float right) : SkillTask
{
    /// <summary>Longer than a round takes; a caster that is held up attacks from where it is.</summary>
    private const float LongestWait = 12;

    protected override async Task Act() => await Until(() => Caster.Position.X >= left && Caster.Position.X <= right, LongestWait);
}
