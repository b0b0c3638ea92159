using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Raises a burning pillar where its bomb strikes floor or wall, at right angles to the surface. A bomb that hits an actor raises none.</summary>
public sealed class HitActionSpawnFirePillar : BaseHitTriggerAction
{
    private const float StepBack = 1.2f;
    private const float RayLength = 100;
    private const int Unlimited = 99999;

    /// <summary>The address of a template that is one unit high.</summary>
    public required string FirePillar { get; init; }

    public int Ground { get; init; } = Layers.Solid;

    /// <summary>The factor of the caster's damage.</summary>
    public ValueConfigSearch PillarDmg { get; init; } = new("[{0}]Pillar_Dmg");

    public ValueConfigSearch PillarDmgInterval { get; init; } = new("[{0}]Pillar_Interval");

    public ValueConfigSearch PillarDuration { get; init; } = new("[{0}]Pillar_Duration");

    public ValueConfigSearch PillarLength { get; init; } = new("[{0}]Pillar_Length");

    protected override void OnHit(Collider collider, ActorBase caster)
    {
        if (collider.Object.FindAbove<ITarget>() != null)
            return;

        Vector2 up = Physics.Ray(Position - Forward * StepBack, Forward * RayLength, Ground) is { } surface && surface.Normal != Vector2.Zero
            ? surface.Normal
            : Vector2.UnitY;
        BulletSimpleDamageObject pillar = SkillBullet.Place<BulletSimpleDamageObject>(FirePillar, Position, GameUtility.GetAngle(up) - 90);

        pillar.SetCaster(caster);
        pillar.DmgStat = SkillBullet.DamageOf(caster, PillarDmg.For(caster));
        pillar.SetMaxHit(Unlimited);
        pillar.SetMaxHitToTarget(Unlimited);
        pillar.Get<InvokeHitByTrigger>().SetIntervalTime(PillarDmgInterval.For(caster));
        pillar.Get<AutoDestroyObject>().SetDuration(PillarDuration.For(caster));
        pillar.SetSize(new Vector2(1, PillarLength.For(caster)));
        pillar.Play();
        caster.PlaySound("Magmathyst/Pillar");
    }
}
