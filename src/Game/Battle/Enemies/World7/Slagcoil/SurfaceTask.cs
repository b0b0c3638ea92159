namespace Game.Battle;

/// <summary>Brings a submerged caster up, moved from walls as far as its body needs. If its stun chain is running, that shows the rise.</summary>
public sealed class SurfaceTask(SubmergeTask submerge, TaskRunner stun) : SkillTask
{
    private const string Rise = "appear";

    public required float BodyWidth { get; init; }

    public override void Check(SkillCheck check) => check.Animation(Rise);

    protected override async Task Act()
    {
        Caster.SetPosition(MarkLandingTask.LandingBelow(Caster.Position, BodyWidth));
        if (GetNearest() is { } target)
            Face(MarkLandingTask.OpenSide(Caster.Position, SideOf(target)));
        submerge.Emerge();

        if (stun.IsRunning)
            await Until(() => !stun.IsRunning);
        else
            await Play(Rise).UntilOver();
    }
}
