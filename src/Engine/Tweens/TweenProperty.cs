using System.Numerics;

namespace Engine;

/// <summary>
/// A property that tweens can animate: a number, a position or a colour. Store it in a static field, as a tween
/// replaces older ones with the same property and object.
/// </summary>
public sealed class TweenProperty<T> : TweenProperty where T : class
{
    private readonly Func<T, Vector4> get;
    private readonly Action<T, Vector4> set;

    public TweenProperty(Func<T, float> get, Action<T, float> set)
    {
        this.get = target => new Vector4(get(target));
        this.set = (target, value) => set(target, value.X);
    }

    public TweenProperty(Func<T, Vector2> get, Action<T, Vector2> set)
    {
        this.get = target => new Vector4(get(target), 0, 0);
        this.set = (target, value) => set(target, new Vector2(value.X, value.Y));
    }

    public TweenProperty(Func<T, Color> get, Action<T, Color> set)
    {
        this.get = target => FromColor(get(target));
        this.set = (target, value) => set(target, ToColor(value));
    }

    internal override Vector4 Get(object target) => get((T)target);

    internal override void Set(object target, Vector4 value) => set((T)target, value);
}

public abstract class TweenProperty
{
    private protected TweenProperty()
    {
    }

    internal static Vector4 FromColor(Color color) => new(color.R, color.G, color.B, color.A);

    internal abstract Vector4 Get(object target);

    internal abstract void Set(object target, Vector4 value);

    private protected static Color ToColor(Vector4 value)
    {
        Vector4 rounded = Vector4.Clamp(value, Vector4.Zero, new Vector4(255)) + new Vector4(0.5f);
        return new Color((byte)rounded.X, (byte)rounded.Y, (byte)rounded.Z, (byte)rounded.W);
    }
}
