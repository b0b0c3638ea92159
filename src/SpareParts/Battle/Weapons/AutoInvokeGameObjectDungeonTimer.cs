using Game.Data;

namespace Game.Battle;

/// <summary>Runs an action when a stage starts, and again at a configured interval.</summary>
public sealed class AutoInvokeGameObjectDungeonTimer(ValueConfigSearch loop, Action? action) : Component
{
    private readonly FlowGroup timer = new();

    protected override void OnEnabled() => GameController.OnStageStart += Restart;

    protected override void OnDisabled()
    {
        GameController.OnStageStart -= Restart;
        timer.Stop();
    }

    /// <summary>The timer of the new stage replaces that of the last one.</summary>
    private void Restart()
    {
        timer.Stop();
        Listeners.Call(action);
        timer.Every(loop.FloatValue, () => Listeners.Call(action));
    }
}
