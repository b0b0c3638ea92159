namespace Game.UI;

/// <summary>Changes a widget's appearance by state.</summary>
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
