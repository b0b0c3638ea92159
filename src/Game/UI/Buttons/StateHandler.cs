namespace Game.UI;

/// <summary>Gives its widget one look for each state.</summary>
public abstract class StateHandler : Component
{
    public enum StatusState
    {
        Lock,
        Unlock,
        Current,
        Special,
    }

    public abstract void SetState(StatusState state);

    public virtual void SetColor(Color color)
    {
    }

    public virtual Color GetColor() => Color.White;
}
