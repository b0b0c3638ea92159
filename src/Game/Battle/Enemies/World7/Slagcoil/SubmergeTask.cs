namespace Game.Battle;

/// <summary>Takes the caster underground until a <see cref="SurfaceTask"/> brings it back, or the cast ends.</summary>
public sealed class SubmergeTask : InstantSkillTask
{
    private IDisposable? absence;

    public void Emerge()
    {
        absence?.Dispose();
        absence = null;
    }

    protected override void Apply()
    {
        ShowEffect(World7Shots.Dust, Caster.Position);
        absence = Caster.GoUnderground();
        AtCastEnd(Emerge);
    }
}
