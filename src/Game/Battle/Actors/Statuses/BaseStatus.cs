using Game.Core;

namespace Game.Battle;

/// <summary>A timed condition of one actor.</summary>
public abstract class BaseStatus : Component
{
    private Ref<EffectAbstract> effect;

    public EStatus Status { get; init; }

    /// <summary>Seconds that are left.</summary>
    public float Duration { get; private set; }

    public bool IsExpired => Duration <= 0;

    /// <summary>Who applied it.</summary>
    public ActorBase? Source { get; private set; }

    /// <summary>Who carries it.</summary>
    public ActorBase? Target { get; private set; }

    /// <summary>What applied it.</summary>
    public object? SourceCast { get; set; }

    public void SetDuration(float duration) => Duration = duration;

    /// <summary>The share of the source's damage that each bite deals.</summary>
    public virtual void SetDmgMul(float dmgMul)
    {
    }

    /// <summary>Seconds between two bites.</summary>
    public virtual void SetCooldown(float cooldown)
    {
    }

    public virtual void Init(ActorBase source, ActorBase target)
    {
        Source = source;
        Target = target;
        if (target.AnimationHandler?.Anim is { } figure)
            effect = GameObjectSpawner.Get<EffectAbstract>($"VFX_Status_{Status}").Active(figure).SetParent(target.GetTransform()).Ref();
    }

    public void Ticks(float deltaTime)
    {
        Duration -= deltaTime;
        OnTick(deltaTime);
    }

    /// <summary>For a cause that shows the status in its own way.</summary>
    public void HideEffect()
    {
        effect.Value?.Stop();
        effect = default;
    }

    public void Stop()
    {
        HideEffect();
        Release();
        Duration = 0;
        Object.SetActive(false);
    }

    protected virtual void OnTick(float deltaTime)
    {
    }

    /// <summary>Takes back what it did to its target.</summary>
    protected virtual void Release()
    {
    }
}

/// <summary>Hits bounce off.</summary>
public sealed class ImmuneStatus : BaseStatus;

/// <summary>Cannot act.</summary>
public sealed class StunStatus : BaseStatus;
