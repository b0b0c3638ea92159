using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>A ball that repeatedly strikes the targets around it with lightning. At a wall it stays until its time is up.</summary>
public sealed class ElectricBallObject : CharacterDamageObject, IRadiusRequire
{
    private AttackCircleCast2D? attackCircleCast2D;
    private double nextStrike;

    /// <summary>The layers of its targets.</summary>
    public int LayerMask { get; init; } = Layers.EnemyHitBox;

    /// <summary>The radius in which it strikes.</summary>
    public Stat Radius { get; set; } = new(3);

    /// <summary>The most targets of one strike.</summary>
    public int MaxTarget { get; set; } = 3;

    /// <summary>Seconds between two strikes.</summary>
    public float Cooldown { get; set; } = 0.5f;

    public override void Play()
    {
        attackCircleCast2D = new AttackCircleCast2D(MaxTarget);
        attackCircleCast2D.OnSuccess += OnAttack;
        base.Play();
        Hit.SetIsFullTimeHit(true);
        Hit.OnTriggerWhenCollideAnything += StopAtWall;
        nextStrike = Clock.Now;
    }

    protected override void OnFixedUpdate(float step)
    {
        base.OnFixedUpdate(step);
        if (Clock.Now < nextStrike - 1e-6)
            return;

        nextStrike = Clock.Now + Cooldown;
        attackCircleCast2D?.DealDamage(Position, Vector2.Zero, Radius.Value, LayerMask);
    }

    private void StopAtWall(Collider? touched, ITarget? target)
    {
        if (target == null)
            Movement.Stop();
    }

    private void OnAttack(ActorBase target)
    {
        GameObjectSpawner.Get<LightningBolt>(LightningBolt.Address).Strike(Position, target.GetMidPos());
        Deal(target, EDamageSource.Effect);
    }
}
