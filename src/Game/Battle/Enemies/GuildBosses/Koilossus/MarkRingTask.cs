using Game.Data;

namespace Game.Battle;

/// <summary>Marks the circle on which the bubbles of <see cref="BW_Skill4"/> will appear.</summary>
public sealed class MarkRingTask : SkillTask
{
    private readonly ValueConfigSearch warning = new("[{0}]Bubbles_Warning");
    private readonly ValueConfigSearch radius = new("[{0}]Bubbles_StartRadius");

    protected override async Task Act()
    {
        ReturnAtStepEnd(AreaMark.Show(AreaMark.Address, RoomPoints.Find(BW_Skill4.Centre, Caster), radius.For(Caster), warning.For(Caster)));
        await Wait(warning.For(Caster));
    }
}
