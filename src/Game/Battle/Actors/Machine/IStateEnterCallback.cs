namespace Game.Battle;

/// <summary>An action that runs when a state is entered for the first time after its actor was enabled.</summary>
public interface IStateEnterCallback
{
    void Action(ActorBase actor);
}
