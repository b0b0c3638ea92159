namespace Game.Battle;

/// <summary>An equipped object that moves its actor.</summary>
public abstract class MoveAddOn
{
    public abstract void Init(MoveHandler handler);

    public abstract void OnFixedUpdate(MoveHandler handler, float step);

    /// <summary>Called when the object is taken off.</summary>
    public virtual void Remove(MoveHandler handler)
    {
    }
}
