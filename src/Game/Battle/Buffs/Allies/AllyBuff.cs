using Game.Data;

namespace Game.Battle;

/// <summary>Acts after each cooldown from the start of a stage until its room is clear.</summary>
public abstract class AllyBuff : AbstractBuff
{
    private float time;
    private bool isReady;

    public required ValueConfigSearch CoolDown { get; init; }

    /// <summary>Seconds from an attempt that failed to the next one.</summary>
    protected abstract float RetrySeconds { get; }

    protected abstract bool TryAct();

    protected virtual void OnStageStart() => isReady = GameController.Instance?.IsStageCleared != true;

    protected virtual void OnGameClear() => isReady = false;

    /// <summary>These listeners outlast hiding: a room may be cleared while its hero waits for a revive.</summary>
    protected override void OnCreated()
    {
        Listen(EventKey.StageStart, OnStageStart);
        Listen(EventKey.GameClear, _ => OnGameClear());
    }

    protected override void OnTick(float dt)
    {
        if (isReady && (time += dt) >= CoolDown.FloatValue)
            time = TryAct() ? 0 : CoolDown.FloatValue - RetrySeconds;
    }
}
