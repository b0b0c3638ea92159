namespace Game.Battle;

/// <summary>Drives an actor by a brain, which it evaluates once in every fixed step.</summary>
public sealed class AIBrainInput(MachineBrain machineBrain) : Component, IInputHandler
{
    private ActorBase? actor;

    public void Initialize() => actor = Get<ActorBase>();

    public void Ticks()
    {
        if (actor != null && IsOn)
            machineBrain.Evaluate(actor);
    }

    public void SetActive(bool active) => IsOn = active;
}
