using Game.Data;

namespace Game.Battle;

/// <summary>Chainwyrm: fires a burst at the target from one point.</summary>
public sealed class Enemy7003_Skill2_Task : ChainwyrmShotTask
{
    private const int Track = 1;

    public ValueConfigSearch TotalBullet { get; init; } = new("[{0}]Sparks_Amount");

    /// <summary>Triggers a second.</summary>
    public ValueConfigSearch FireRate { get; init; } = new("[{0}]Sparks_FireRate");

    public required SceneObject ShootPoint { get; init; }

    /// <summary>Played at each trigger.</summary>
    public required string Anim { get; init; }

    public override void Check(SkillCheck check)
    {
        check.Animation(Anim);
        check.Require(check.Bound(FireRate).IsMissing || FireRate.FloatValue > 0, $"needs a fire rate above 0 in \"{FireRate.ConfigKey}\"");
    }

    protected override async Task Attack(ITarget target)
    {
        await Wait(LeadTime);
        for (int i = 0; i < TotalBullet.IntFor(Caster); i++)
        {
            Overlay(Anim, Track);
            Trigger(ShootPoint, target, (target.GetMidPos() - ShootPoint.Position).Unit());
            await Wait(1 / FireRate.For(Caster));
        }
    }
}
