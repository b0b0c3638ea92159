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

    /// <summary>Animates a number and passes it to a callback. Ends with its owner.</summary>
    public static Tween Count(Owner owner, float from, float to, float seconds, Action<float> show) =>
        Player.Count(owner, from, to, seconds, show);

    /// <summary>Creates an empty sequence, to which tweens, pauses and callbacks can be added. Ends with its owner.</summary>
    public static Tween Sequence(Owner owner) => Player.StartSequence(owner);

    /// <summary>Stops all tweens that animate this object or belong to it.</summary>
    public static void Stop(object owner) => Player.StopAll(owner);

    public static bool IsRunning(object target) => Player.IsRunning(target);
}
