using System.Numerics;

namespace Game.Core;

/// <summary>
/// A pooled effect. The caller starts it with one of the <c>Active</c> methods and needs no reference to it. The
/// effect may follow a target, and returns to its pool as soon as <see cref="IsUsing"/> is false. <c>Active</c>
/// overloads that a subclass does not override do nothing.
/// </summary>
public abstract class EffectAbstract : Component
{
    private Ref<SceneObject> followedTarget;
    private Vector2 offset;
    private Vector2 defaultScale;
    private bool isFollowing;

    /// <summary>Whether it is still playing.</summary>
    public abstract bool IsUsing();

    /// <summary>Stops emitting. The effect returns to its pool once the rest has faded.</summary>
    public virtual void Stop() => Deactivate();

    public virtual void Active() => Object.SetActive(true);

    public virtual void Active(SceneObject parent)
    {
    }

    public virtual EffectAbstract Active(Vector2 position)
    {
        Position = position;
        Active();
        return this;
    }

    public virtual EffectAbstract Active(Vector2 position, float size) => this;

    /// <param name="size">Width and height of the covered area.</param>
    public virtual EffectAbstract Active(Vector2 position, Vector2 size) => this;

    public virtual EffectAbstract ActiveTowards(Vector2 position, Vector2 direction) => this;

    public virtual EffectAbstract Active(Vector2 position, Color colour) => this;

    public virtual EffectAbstract Active(Vector2 position, string text) => this;

    public virtual EffectAbstract Active(Vector2 position, string text, int direction) => this;

    public virtual EffectAbstract Active(Vector2 position, int amount, bool isCritical = false) => this;

    public virtual EffectAbstract Active(Vector2 position, Sprite gunLeft, Sprite gunRight) => this;

    /// <summary>Covers a graphic.</summary>
    public virtual EffectAbstract Active(Graphic graphic, float scale = 1) => this;

    public virtual EffectAbstract SetColor(Color colour) => this;

    /// <param name="degrees">Counter-clockwise.</param>
    public virtual EffectAbstract SetRotation(float degrees)
    {
        Object.LocalRotation = degrees;
        return this;
    }

    /// <summary>Follows the target at the current distance. When the target is destroyed, the effect plays on in place.</summary>
    public virtual EffectAbstract SetParent(SceneObject target)
    {
        ClearParent();
        defaultScale = Object.LocalScale;
        offset = Position - target.Position;
        followedTarget = target.Ref();
        isFollowing = true;
        return this;
    }

    /// <summary>Returns the effect to its pool at once.</summary>
    public void Deactivate() => Object.SetActive(false);

    /// <summary>Stops following and restores the original scale.</summary>
    public void ClearParent()
    {
        if (!isFollowing)
            return;

        isFollowing = false;
        Object.LocalScale = defaultScale;
    }

    protected override void OnDisabled() => ClearParent();

    protected override void OnLateUpdate(float delta)
    {
        if (isFollowing && followedTarget.Value is { } target)
            Position = target.DrawPosition + offset;

        if (!IsUsing())
            Deactivate();
    }
}
