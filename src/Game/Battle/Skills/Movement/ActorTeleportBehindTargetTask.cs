using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Vanishes through a portal and comes out of another behind the target. Meanwhile it is neither aimed at nor hurt.</summary>
public sealed class ActorTeleportBehindTargetTask : SkillTask
{
    private const float VanishAfter = 0.3f;

    private static readonly Vector2 OutOfSight = new(6, 90);

    /// <summary>Seconds out of sight before the exit portal opens.</summary>
    public required ValueConfigSearch WaitTime { get; init; }

    /// <summary>Seconds from the exit portal to the caster's return.</summary>
    public required ValueConfigSearch DelayTime { get; init; }

    /// <summary>The distance behind the target.</summary>
    public required ValueConfigSearch Offset { get; init; }

    /// <summary>The room that the caster keeps to a wall behind the target.</summary>
    public float WallDistance { get; init; } = 0.6f;

    public string PortalRef { get; init; } = "VFX_SpawnEnemy";

    public string PortalOutRef { get; init; } = "VFX_SpawnEnemy";

    public override void Check(SkillCheck check)
    {
        check.Template(PortalRef);
        check.Template(PortalOutRef);
    }

    protected override async Task Act()
    {
        AtStepEnd(Caster.Locks.Targeting.Hold().Dispose);
        await Wait(VanishAfter);
        AtStepEnd(Caster.Locks.Damage.Hold().Dispose);
        AtStepEnd(Caster.HideHealthBar().Dispose);
        if (!TryGetTarget(out ITarget? target))
            return;

        ShowEffect(PortalRef, Caster.GetMidPos());
        await Travel(Caster, target);
        Mover.Move(new Vector2(SideOf(target), 0));
    }

    private async Task Travel(ActorBase caster, ITarget target)
    {
        Vector2 targetMiddle = target.GetMidPos();
        Vector2 returnTo = caster.GetPosition();
        SceneObject model = Animator.GetTransform();
        using IDisposable activity = caster.Locks.Activity.Hold();
        using IDisposable body = caster.Locks.Body.Hold();
        model.SetActive(false);
        caster.SetPosition(OutOfSight);
        try
        {
            await Wait(WaitTime.For(caster));
            Vector2 exit = Behind(targetMiddle, (target as ActorBase)?.GetFacingDirection() ?? 1);
            ShowEffect(PortalOutRef, exit);
            await Wait(DelayTime.For(caster));
            returnTo = exit;
        }
        finally
        {
            caster.SetPosition(returnTo);
            model.SetActive(true);
        }
    }

    private Vector2 Behind(Vector2 middle, int facing)
    {
        Vector2 backwards = new(facing > 0 ? -1 : 1, 0);
        float offset = Offset.For(Caster);
        if (Physics.Ray(middle, backwards * (offset + WallDistance), Layers.Ground | Layers.Barrier) is { } wall)
            offset = wall.Distance - WallDistance;
        return middle + backwards * offset;
    }
}
