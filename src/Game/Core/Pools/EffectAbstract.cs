using System.Numerics;

namespace Game.Core;

/// <summary>
/// A pooled effect. The caller starts it with one of the <c>Active</c> methods and need not keep it: it may follow a target, and
/// returns to its pool in the first frame in which it is no longer in use. <c>Active</c> overloads that a subclass does not
/// override do nothing.
/// </summary>
public abstract class EffectAbstract : Component
{
    private Ref<SceneObject> followedTarget;
    private Vector2 offset;
    private Vector2 defaultScale;
    private bool isFollowing;

    /// <summary>Whether it is still playing.</summary>
    public abstract bool IsUsing();

    /// <summary>Ends playing: it gives itself back once the rest has faded.</summary>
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

    /// <param name="size">Width and height of what it covers.</param>
    public virtual EffectAbstract Active(Vector2 position, Vector2 size) => this;

    public virtual EffectAbstract ActiveTowards(Vector2 position, Vector2 direction) => this;

    public virtual EffectAbstract Active(Vector2 position, Color colour) => this;

    public virtual EffectAbstract Active(Vector2 position, string text) => this;

    public virtual EffectAbstract Active(Vector2 position, string text, int direction) => this;

    public virtual EffectAbstract Active(Vector2 position, int amount, bool isCritical = false) => this;

    public virtual EffectAbstract Active(Vector2 position, Sprite gunLeft, Sprite gunRight) => this;

    /// <summary>Covers something that is drawn.</summary>
    public virtual EffectAbstract Active(Graphic graphic, float scale = 1) => this;

    public virtual EffectAbstract SetColor(Color colour) => this;

    /// <param name="degrees">Counter-clockwise.</param>
    public virtual EffectAbstract SetRotation(float degrees)
    {
        Object.LocalRotation = degrees;
        return this;
    }

    /// <summary>Keeps its present distance to the target. If that goes, the effect plays on where it is.</summary>
    public virtual EffectAbstract SetParent(SceneObject target)
    {
        ClearParent();
        defaultScale = Object.LocalScale;
        offset = Position - target.Position;
        followedTarget = target.Ref();
        isFollowing = true;
        return this;
    }

    /// <summary>Gives it back at once.</summary>
    public void Deactivate() => Object.SetActive(false);

    /// <summary>Stops following and takes its own size again.</summary>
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
