namespace Game.Battle;

/// <summary>Ends its object after a number of seconds.</summary>
public class AutoDestroyObject : Component
{
    private Action? onComplete;
    private bool isDestroying;
    private float time;

    /// <summary>The timer restarts whenever the object is enabled.</summary>
    public bool IsAutoDestroy { get; init; }

    public virtual float TimeDestroy { get; set; } = 3;

    /// <summary>Raised when the time is over. Setting a new time removes all listeners.</summary>
    public event Action OnComplete
    {
        add => onComplete += value;
        remove => onComplete -= value;
    }

    public void SetDuration(float duration)
    {
        onComplete = null;
        (TimeDestroy, time, isDestroying) = (duration, 0, true);
    }

    protected override void OnEnabled() => time = 0;

    protected override void OnDisabled() => isDestroying = false;

    protected override void OnFixedUpdate(float step)
    {
        if (!IsAutoDestroy && !isDestroying)
            return;

        time += step;
        if (time <= TimeDestroy)
            return;

        Listeners.Call(onComplete);
        Object.SetActive(false);
    }
}
