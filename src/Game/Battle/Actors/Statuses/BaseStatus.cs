using Game.Core;

namespace Game.Battle;

/// <summary>A status effect with a duration on one actor.</summary>
public abstract class BaseStatus : Component
{
    private Ref<EffectAbstract> effect;

    public EStatus Status { get; init; }

    /// <summary>Seconds that are left.</summary>
    public float Duration { get; private set; }

    public bool IsExpired => Duration <= 0;

    /// <summary>The actor that applied the status.</summary>
    public ActorBase? Source { get; private set; }

    /// <summary>The actor that has the status.</summary>
    public ActorBase? Target { get; private set; }

    /// <summary>The card, gun or skill step that applied the status.</summary>
    public object? SourceCast { get; set; }

    public void SetDuration(float duration) => Duration = duration;

    /// <summary>The share of the source's damage that each tick deals.</summary>
    public virtual void SetDmgMul(float dmgMul)
    {
    }

    /// <summary>The seconds between two damage ticks.</summary>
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

    /// <summary>Hides the usual effect, for causes that show the status in their own way.</summary>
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

    /// <summary>Reverts the changes to the target.</summary>
    protected virtual void Release()
    {
    }
}

/// <summary>Makes the target refuse all hits.</summary>
public sealed class ImmuneStatus : BaseStatus;

/// <summary>Stops the target from acting.</summary>
public sealed class StunStatus : BaseStatus;
