namespace Game.Battle;

/// <summary>Something that a skill object does with each hit that its trigger counts. Without a caster it does nothing.</summary>
public abstract class BaseHitTriggerAction : Component, IHitTriggerAction
{
    protected CharacterObjectBase Base => field ??= Get<CharacterObjectBase>();

    public void Action(Collider collider)
    {
        if (Base.Caster is { } caster)
            OnHit(collider, caster);
    }

    protected abstract void OnHit(Collider collider, ActorBase caster);

    /// <summary>Calls the listener before each flight of the object, for as long as this component is enabled.</summary>
    protected void BeforeEachPlay(Action listener)
    {
        Base.OnBeforePlay += listener;
        Undo(() => Base.OnBeforePlay -= listener);
    }
}
