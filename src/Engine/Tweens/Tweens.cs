using System.Numerics;

namespace Engine;

/// <summary>
/// Static access to the host's tweens. Prefer the extension methods on objects, widgets and graphics, such as `icon.ScaleTo(1.2f,
/// 0.3f)`.
/// </summary>
public static class Tweens
{
    private static TweenPlayer Player => Host.Current.Tweens;

    public static Tween To<T>(T target, TweenProperty<T> property, float value, float seconds) where T : class =>
        Player.Start(target, property, new Vector4(value), seconds);

    public static Tween To<T>(T target, TweenProperty<T> property, Vector2 value, float seconds) where T : class =>
        Player.Start(target, property, new Vector4(value, 0, 0), seconds);

    public static Tween To<T>(T target, TweenProperty<T> property, Color value, float seconds) where T : class =>
        Player.Start(target, property, TweenProperty.FromColor(value), seconds);

    /// <summary>Counts from one number to another and hands each over. Ends with its owner.</summary>
    public static Tween Count(Owner owner, float from, float to, float seconds, Action<float> show) =>
        Player.Count(owner, from, to, seconds, show);

    /// <summary>An empty row to which tweens, rests and calls are added. It ends with its owner.</summary>
    public static Tween Sequence(Owner owner) => Player.StartSequence(owner);

    /// <summary>Ends everything that changes this object or belongs to it, where it is.</summary>
    public static void Stop(object owner) => Player.StopAll(owner);

    public static bool IsRunning(object target) => Player.IsRunning(target);
}
