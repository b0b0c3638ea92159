using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Shows an aim line that follows the target for a while, then stays where it is until the time is up.</summary>
public sealed class ActorAimTask : SkillTask
{
    private const float RayLength = 9999;
    private const float LengthWithoutHit = 99;

    private readonly List<Hit> hits = [];

    public string AimLineId { get; init; } = AimLine.Address;

    /// <summary>What ends the line.</summary>
    public int AimMask { get; init; } = Layers.Ground | Layers.HeroHitBox;

    /// <summary>Seconds for which the line follows.</summary>
    public required ValueConfigSearch AimTime { get; init; }

    /// <summary>Seconds for which it is shown; 0 for as long as it follows.</summary>
    public ValueConfigSearch TotalTime { get; init; } = 0;

    public override void Check(SkillCheck check) => check.Template(AimLineId);

    protected override async Task Act()
    {
        float aimTime = AimTime.For(Caster);
        float totalTime = TotalTime.For(Caster) is not 0 and float total ? total : aimTime;
        Ref<AimLine> line = ReturnAtStepEnd(GameObjectSpawner.Get<AimLine>(AimLineId));
        line.Value?.SetUp(Caster.GetTransform(), Vector2.Zero, 0);
        DropAimIfCutShort();
        for (float time = 0; time <= totalTime && Weapons.CurrentWeapon != null; time += GameTime.Delta)
        {
            if (GetNearest() is { } target && IsAttackable(target))
            {
                if (time < aimTime)
                    AimAtTarget(target.GetMidPos());
                Show(line.Value);
            }

            await NextStep();
        }
    }

    private bool IsAttackable(ITarget target) => (target.GetCharacterType() & Attacker.TargetType) != 0;

    private void Show(AimLine? line)
    {
        SceneObject muzzle = Weapons.GetCurrentAttackPoint();
        Vector2 direction = Caster.GetLookDirection();
        line?.SetUp(muzzle, direction, Reach(muzzle.Position, direction));
    }

    /// <summary>The distance to the first wall or attackable target; the line passes through other targets.</summary>
    private float Reach(Vector2 from, Vector2 direction)
    {
        Physics.RayAll(from, direction * RayLength, hits, AimMask);
        foreach (Hit hit in hits)
        {
            if (hit.Collider.Object.FindAbove<ITarget>() is not { } target || IsAttackable(target))
                return hit.Distance;
        }

        return LengthWithoutHit;
    }
}
