namespace Game.Battle;

/// <summary>Something that an actor wears and that moves him.</summary>
public abstract class MoveAddOn
{
    public abstract void Init(MoveHandler handler);

    public abstract void OnFixedUpdate(MoveHandler handler, float step);

    /// <summary>It is taken off.</summary>
    public virtual void Remove(MoveHandler handler)
    {
    }
}
