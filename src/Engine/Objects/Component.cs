using System.Numerics;

namespace Engine;

/// <summary>
/// A part of an object's behaviour. Look up siblings once: <c>private Mover Mover => field ??=
/// Get&lt;Mover&gt;();</c>
/// </summary>
public abstract class Component : Behaviour
{
    private SceneObject? holder;

    /// <summary>The object of this component.</summary>
    public SceneObject Object => holder ?? throw new InvalidOperationException($"{GetType().Name} hangs on no object yet.");

    public override TimeKind Time => holder?.Time ?? TimeKind.Clock;

    /// <summary>Whether the component is switched on. It is only enabled if its object is active, too.</summary>
    public bool IsOn
    {
        get;
        set
        {
            field = value;
            if (!value)
                Disable();
            else if (holder is { IsEnabled: true })
                Enable();
        }
    } = true;

    public override bool IsAlive => holder is { IsAlive: true };

    public Vector2 Position
    {
        get => Object.Position;
        set => Object.Position = value;
    }

    public float Rotation
    {
        get => Object.Rotation;
        set => Object.Rotation = value;
    }

    /// <inheritdoc cref="SceneObject.Forward"/>
    public Vector2 Forward => Object.Forward;

    /// <summary>Whether an object can have only one component of this class.</summary>
    protected internal virtual bool IsOnlyOne => false;

    internal override SceneObject Holder => Object;

    /// <inheritdoc cref="SceneObject.Get"/>
    public T Get<T>() where T : class => Object.Get<T>();

    /// <inheritdoc cref="SceneObject.Find"/>
    public T? Find<T>() where T : class => Object.Find<T>();

    internal void Attach(SceneObject owner)
    {
        if (holder != null)
            throw new InvalidOperationException($"{GetType().Name} hangs on {holder.Name} already.");

        holder = owner;
    }
}
