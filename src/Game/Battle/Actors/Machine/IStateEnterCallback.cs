namespace Game.Battle;

/// <summary>Something that happens when a state is entered for the first time after its actor was enabled.</summary>
public interface IStateEnterCallback
{
    void Action(ActorBase actor);
}
