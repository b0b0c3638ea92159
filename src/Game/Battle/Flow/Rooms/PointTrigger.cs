using System.Numerics;

namespace Game.Battle;

/// <summary>Fires once when the main actor enters the trigger collider on its object.</summary>
public sealed class PointTrigger : Component, ITriggerListener
{
    private const float ResetSeconds = 1;

    private Action? onTriggered;

    /// <summary>Raised each time the trigger fires.</summary>
    public event Action? OnPointTriggered;

    /// <summary>Re-arms the trigger one second after it has fired.</summary>
    public bool ResetOnTriggered { get; init; }

    public bool IsTriggered { get; private set; }

    /// <summary>Moves and arms the trigger. The callback is called for the next entry only.</summary>
    public void Register(Vector2 position, Action callback)
    {
        Object.Teleport(position);
        onTriggered = callback;
        ResetTrigger();
        Object.SetActive(true);
    }

    public void ResetTrigger() => IsTriggered = false;

    public void OnTriggerBegin(Collider other)
    {
        if (IsTriggered || other.Find<ActorBase>() is not { } actor || actor != GameController.Instance?.GetMainActor())
            return;

        IsTriggered = true;
        Action? callback = onTriggered;
        onTriggered = null;
        Listeners.Call(callback);
        Listeners.Call(OnPointTriggered);
        if (ResetOnTriggered)
            Delay(ResetSeconds, ResetTrigger);
    }

    protected override void OnEnabled() => ResetTrigger();
}
