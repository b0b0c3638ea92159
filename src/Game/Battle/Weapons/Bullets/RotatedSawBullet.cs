using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>A thrown saw. It flies to its target or the first obstacle, hits all around it for a while, and returns.</summary>
public sealed class RotatedSawBullet : BulletBase
{
    private const float NearTarget = 1;
    private const float PastTarget = 1.6f;
    private const float NearHand = 0.2f;

    private Vector2 triggerPos;
    private Vector2 destination;
    private double nextHit;
    private float grindSeconds;
    private float time;

    /// <summary>True from the moment the saw stops until it is back.</summary>
    public bool IsSawActivated { get; private set; }

    /// <summary>Seconds that it stays in place before it returns.</summary>
    public ValueConfigSearch IdleAttackDuration { get; init; } = new("", 0.6f);

    /// <summary>Seconds between two hits.</summary>
    public float HitSpeed { get; init; } = 0.2f;

    public Feedback? StartFb { get; init; }

    public Feedback? ImpactFb { get; init; }

    public Feedback? ReturnFb { get; init; }

    public override void SetUp(WeaponBase? weaponBase, Vector2 triggerPos, Vector2 direction, float offset, SceneObject? target, float delay)
    {
        base.SetUp(weaponBase, triggerPos, direction, offset, target, delay);
        if (weaponBase == null)
            return;

        this.triggerPos = triggerPos;

        // A little past the target, so that the saw reaches a target that walks away.
        destination = (target?.Position ?? triggerPos + direction * weaponBase.GetRange()) + direction * PastTarget;
        grindSeconds = IdleAttackDuration.For(weaponBase.Character.Object);
        IsSawActivated = false;
        StartFb?.Play();
    }

    public void ActiveSaw()
    {
        if (IsSawActivated)
            return;

        StartFb?.Stop();
        ImpactFb?.Play();
        Find<SoundSource>()?.Play();
        (time, nextHit, IsSawActivated) = (0, Clock.Now, true);
    }

    protected override void OnFixedUpdate(float step)
    {
        base.OnFixedUpdate(step);
        if (!Object.IsActive)
            return;

        if (!IsSawActivated)
        {
            if (Vector2.Distance(Position, destination) <= NearTarget)
                ActiveSaw();
            else
                MoveHandler.OnUpdate();
            return;
        }

        Grind();
        if (time < grindSeconds)
            time += step;
        else
            ComeBack(step);
    }

    /// <summary>Raised however the flight ends, because the thrower may be waiting for the saw.</summary>
    protected override void OnDisabled()
    {
        if (WeaponBase != null)
            RaiseReturned();
    }

    private void Grind()
    {
        if (Clock.Now < nextHit - 1e-6)
            return;

        nextHit = Clock.Now + HitSpeed;
        foreach (IImpact impact in ImpactHandlers)
            impact.Impact(null);
    }

    private void ComeBack(float step)
    {
        Vector2 offset = triggerPos - Position;
        if (offset.Length() >= NearHand)
        {
            Position += Vector2.Normalize(offset) * MathF.Min(Velocity * step, offset.Length());
            return;
        }

        IsSawActivated = false;
        ImpactFb?.Stop();
        ReturnFb?.Play();
        Object.SetActive(false);
    }
}
