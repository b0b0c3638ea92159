/*
 * Gives the challenges their data, the hero and empty steps, so that a subclass overrides only
 * what its rule needs. IsStarted turns true in the base StartBattle, so an override has to call
 * it; without that call TimeGameChallenge would not count down.
 */
using Game.Battle;

namespace Game.Modes;

/// <summary>A challenge that changes nothing; subclasses override the moments at which their rule acts.</summary>
public abstract class BaseGameChallenge(BaseGameplayController gameController) : IGameChallenge
{
    public ChallengeData? Data { get; private set; }

    public abstract EChallenge Challenge { get; }

    protected BaseGameplayController GameController => gameController;

    protected ActorBase? Player => gameController.GetMainActor();

    protected bool IsStarted { get; private set; }

    public virtual void SetChallengeData(ChallengeData data) => Data = data;

    public virtual void EnterChallenge()
    {
    }

    public virtual Task StartBattle()
    {
        IsStarted = true;
        return Task.CompletedTask;
    }

    public virtual void UpdateChallenge()
    {
    }

    public virtual void ExitChallenge()
    {
    }
}
