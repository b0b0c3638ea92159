using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Ends a lobbed bullet in one explosion. It also lands on platforms, and marks the place in advance.</summary>
public sealed class ShellImpactHandler : ExplodeImpactHandler
{
    private const int LongestFlightSteps = 250;
    private const int StepsPerRay = 4;

    private Ref<LandingMark> mark;
    private bool hasMarked;

    public required ValueConfigSearch Radius { get; init; }

    private Body Body => field ??= Get<Body>();

    public override void SetUp(BulletBase bulletBase)
    {
        base.SetUp(bulletBase);
        if (bulletBase.Caster is { } caster)
            ExplodeSize = Radius.For(caster.Object);
    }

    public override void Impact(ITarget? target)
    {
        if (!IsEnabled)
            return;

        base.Impact(target);
        Object.SetActive(false);
    }

    protected override void OnFixedUpdate(float step)
    {
        if (!hasMarked)
            MarkLanding(step);
        if (Cast(Position, Body.Velocity * step) != null)
            ForceImpact();
    }

    protected override void OnDisabled() => mark.Value?.Object.SetActive(false);

    /// <summary>Platforms stop only bullets that come from above.</summary>
    private static Hit? Cast(Vector2 from, Vector2 direction) => Physics.Ray(from, direction, direction.Y < 0 ? Layers.Solid : Layers.Ground);

    /// <summary>Simulates the flight with the steps that the body will make, and marks the point of landing.</summary>
    private void MarkLanding(float step)
    {
        hasMarked = true;
        (Vector2 from, Vector2 position, Vector2 velocity) = (Position, Position, Body.Velocity);
        for (int i = 1; i <= LongestFlightSteps; i++)
        {
            velocity += Physics.Gravity * (Body.GravityFactor * step);
            position += velocity * step;
            if (i % StepsPerRay != 0)
                continue;

            if (Cast(from, position - from) is { } landing)
            {
                mark = LandingMark.Show(landing.Point, ExplodeSize, i * step, TimeKind.Clock).Ref();
                return;
            }

            from = position;
        }
    }
}
