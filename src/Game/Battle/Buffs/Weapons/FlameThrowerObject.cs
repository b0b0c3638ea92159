using Game.Core;

namespace Game.Battle;

/// <summary>
/// A flame along its object's forward direction that burns the enemies it touches. It queries instead of having a collider:
/// a collider below the hero would count as the hero for portals and nets.
/// </summary>
public sealed class FlameThrowerObject(ActorBase caster) : Component
{
    private const float Radius = 0.4f;

    private readonly List<Hit> hits = [];
    private double readyAt;
    private bool isRoaring;

    public required float Length { get; init; }

    public required float DurationFlameStatus { get; init; }

    public required float TickRateFlameStatus { get; init; }

    /// <summary>Seconds without hits after each hit.</summary>
    public required float IntervalDmg { get; init; }

    public required float DmgMulFlameStatus { get; init; }

    private SoundSource Roar => field ??= Get<SoundSource>();

    private Particles FlameEff => field ??= Get<Particles>();

    protected override void OnDisabled() => isRoaring = false;

    protected override void OnFixedUpdate(float step)
    {
        bool isFighting = !caster.IsDead && caster.AttackHandler is { CanTrigger: true };

        if (isFighting != isRoaring)
            SetRoaring(isFighting);

        if (!caster.IsDead && Clock.Now >= readyAt)
            Burn();
    }

    /// <summary>The flame is off between fights, because the gun hangs down then and the flame would point at the hero's feet.</summary>
    private void SetRoaring(bool roars)
    {
        isRoaring = roars;

        if (roars)
        {
            Roar.Play();
            FlameEff.Play();
        }
        else
        {
            Roar.Stop();
            FlameEff.Stop();
        }
    }

    private void Burn()
    {
        Physics.CircleCastAll(Position, Radius, Forward * (Length - Radius), hits, Layers.EnemyHitBox);

        foreach (Hit hit in hits)
        {
            if (hit.Collider.Object.FindAbove<ActorBase>()?.StatusEngine.AddStatus(caster, EStatus.Flame, this) is not { } status)
                continue;

            status.SetDuration(DurationFlameStatus);
            status.SetCooldown(TickRateFlameStatus);
            status.SetDmgMul(DmgMulFlameStatus);
            readyAt = Clock.Now + IntervalDmg;
        }
    }
}
