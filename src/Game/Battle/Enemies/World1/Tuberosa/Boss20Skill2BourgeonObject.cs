using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Tuberosa: a bud that jumps to a point and explodes there. It touches nothing on its way.</summary>
public sealed class Boss20Skill2BourgeonObject : BulletSimpleDamageObject
{
    private const float JumpSeconds = 1;

    private Curve curve = Curve.Straight((0, 0), (1, 1));
    private Vector2 targetPos;

    /// <summary>Added to the height at which the bud starts to give the height of its arc.</summary>
    public float Height { get; init; } = 3;

    /// <summary>The address of a template with a <see cref="DamageExplode"/>.</summary>
    public required string DamageExplodeTemplate { get; init; }

    /// <summary>The radius of the explosion.</summary>
    public Stat RadiusStat { get; set; } = new(1);

    /// <summary>Call before <see cref="Play"/>.</summary>
    public void Setup(Vector2 targetPos)
    {
        this.targetPos = targetPos;
        SetMaxHit(1);
        Hit.SetTimeWaitForBegin(JumpSeconds);
    }

    /// <param name="curve">The share of the arc over the share of the time.</param>
    public void SetCurve(Curve curve) => this.curve = curve;

    public override void Play()
    {
        base.Play();
        Run(Jump(Position, Position.Y + Height));
    }

    protected override void OnTriggerHit(Collider? collider, ITarget? target)
    {
        DamageExplode.SetOff(DamageExplodeTemplate, Position, Caster, RadiusStat.Value, DmgStat.Value);
        base.OnTriggerHit(collider, target);
    }

    private async Task Jump(Vector2 start, float height)
    {
        for (float time = 0; time < JumpSeconds; time += TimeKeeper.Step)
        {
            float share = curve.At(time / JumpSeconds * curve.Length);

            Position = Vector2.Lerp(start, targetPos, share) + Vector2.UnitY * (4 * height * share * (1 - share));
            await NextStep();
        }

        // The ground is touched while contacts do not count yet, and would not be reported again.
        Position = targetPos;
        Hit.ActionImmediate();
    }
}
