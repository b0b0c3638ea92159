namespace Game.Battle;

/// <summary>Keeps a throbbing mark where a summon near the target would rise now. It never completes, so it runs beside the wind-up.</summary>
public sealed class MarkSummonPointTask(int ground) : SkillTask
{
    private const float Radius = 1;
    private const float Throb = 0.35f;

    protected override async Task Act()
    {
        while (true)
        {
            if (GroundNearTarget.Find(Caster, ground) is { } point)
                ReturnAtStepEnd(LandingMark.Show(point, Radius, Throb));
            await Wait(Throb);
        }
    }
}
