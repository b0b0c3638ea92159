using Game.Data;

namespace Game.Battle;

/// <summary>Gravelknuckle: sends several turning rings on one attack event, each aimed anew. The burst ends with the step.</summary>
public sealed class Enemy8002Skill2 : Boss_3_2_SkillTask
{
    public ValueConfigSearch NumberCircle { get; init; } = new("[{0}]Wheels_Amount");

    /// <summary>Seconds between two rings.</summary>
    public ValueConfigSearch CircleDelay { get; init; } = new("[{0}]Wheels_Interval");

    protected override void ReleaseBullet() => Run(Burst());

    private async Task Burst()
    {
        for (int i = 0; i < NumberCircle.IntFor(Caster); i++)
        {
            base.ReleaseBullet();
            await Wait(CircleDelay.For(Caster));
        }
    }
}
