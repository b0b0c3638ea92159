using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Puts a status on all enemies when a stage starts, and again at intervals until its waves are used up.</summary>
public abstract class StatusWaveBuff : AbstractBuff
{
    /// <summary>Larger than any room.</summary>
    private const float Reach = 100;

    private readonly List<Collider> hitBoxes = [];
    private int wavesLeft;
    private double lastWave = double.NegativeInfinity;

    /// <summary>The number of waves in each stage.</summary>
    public ValueConfigSearch Total { get; init; } = new();

    public required EStatus StatusType { get; init; }

    /// <summary>The address of the ring that runs out from the owner with each wave.</summary>
    public required string WaveEffect { get; init; }

    /// <summary>Seconds between two waves.</summary>
    protected abstract float Spacing { get; }

    protected abstract void SetUp(BaseStatus added);

    protected void Refill() => (wavesLeft, lastWave) = (Total.IntValue, double.NegativeInfinity);

    protected override void OnCreated() => Listen(EventKey.StageStart, Refill);

    protected override void OnTick(float dt)
    {
        if (wavesLeft < 1 || Clock.Now - lastWave <= Spacing)
            return;

        wavesLeft--;
        lastWave = Clock.Now;
        bool hasHit = false;

        Physics.OverlapCircle(Caster.GetMidPos(), Reach, hitBoxes, Layers.EnemyHitBox);

        foreach (Collider hitBox in hitBoxes)
        {
            if (hitBox.Object.FindAbove<EnemyBase>()?.StatusEngine.AddStatus(Caster, StatusType, this) is not { } added)
                continue;

            SetUp(added);
            hasHit = true;
        }

        if (hasHit)
            GameObjectSpawner.Get<EffectAbstract>(WaveEffect).Active(Caster.GetMidPos());
    }
}
