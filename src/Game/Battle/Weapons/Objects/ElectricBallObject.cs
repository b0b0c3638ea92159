using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>A ball that strikes those around it with lightning, again and again.</summary>
public sealed class ElectricBallObject : CharacterDamageObject
{
    private readonly List<Collider> colliders = [];
    private double nextStrike;

    /// <summary>Layers that it strikes.</summary>
    public int LayerMask { get; init; } = Layers.EnemyHitBox;

    /// <summary>How far it strikes.</summary>
    public Stat Radius { get; set; } = new(3);

    /// <summary>How many at once.</summary>
    public int MaxTarget { get; set; } = 3;

    /// <summary>Seconds between two strikes.</summary>
    public float Cooldown { get; set; } = 0.5f;

    public override void Play()
    {
        base.Play();
        Hit.SetIsFullTimeHit(true);
        nextStrike = Clock.Now;
    }

    protected override void OnFixedUpdate(float step)
    {
        base.OnFixedUpdate(step);
        if (Clock.Now < nextStrike - 1e-6)
            return;

        nextStrike = Clock.Now + Cooldown;
        Physics.OverlapCircle(Position, Radius.Value, colliders, LayerMask);
        for (int i = 0, struck = 0; i < colliders.Count && struck < MaxTarget; i++)
        {
            if (colliders[i].Object.FindAbove<ActorBase>() is not { IsDead: false } target)
                continue;

            struck++;
            GameObjectSpawner.Get<LightningBolt>(LightningBolt.ADDRESS).Strike(Position, target.GetMidPos());
            Deal(target, EDamageSource.Effect);
        }
    }
}
