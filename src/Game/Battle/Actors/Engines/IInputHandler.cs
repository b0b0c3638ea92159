/*
 * Defines how an actor's control is stepped and switched on or off; NullInput leaves the actor
 * without any.
 */
namespace Game.Battle;

/// <summary>Controls an actor in each step.</summary>
public interface IInputHandler
{
    void Initialize();

    void Ticks();

    void SetActive(bool active);
}

public sealed class NullInput : IInputHandler
{
    public void Initialize()
    {
    }

    public void Ticks()
    {
    }

    public void SetActive(bool active)
    {
    }
}
