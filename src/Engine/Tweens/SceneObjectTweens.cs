using System.Numerics;

namespace Engine;

/// <summary>Tweens of position, rotation and scale.</summary>
public static class SceneObjectTweens
{
    private static readonly TweenProperty<SceneObject> Place =
        new(target => target.LocalPosition, (target, value) => target.LocalPosition = value);

    private static readonly TweenProperty<SceneObject> Scale =
        new(target => target.LocalScale, (target, value) => target.LocalScale = value);

    private static readonly TweenProperty<SceneObject> Turn =
        new(target => target.LocalRotation, (target, value) => target.LocalRotation = value);

    extension(SceneObject target)
    {
        /// <summary>Moves the object to a position relative to its parent.</summary>
        public Tween MoveTo(Vector2 place, float seconds) => Tweens.To(target, Place, place, seconds);

        /// <summary>Scales both axes to the same value.</summary>
        public Tween ScaleTo(float scale, float seconds) => target.ScaleTo(new Vector2(scale), seconds);

        public Tween ScaleTo(Vector2 scale, float seconds) => Tweens.To(target, Scale, scale, seconds);

        /// <summary>
        /// Rotates the object to an angle relative to its parent, with the given number of additional full turns.
        /// </summary>
        public Tween TurnTo(float degrees, float seconds) => Tweens.To(target, Turn, degrees, seconds);

        /// <summary>Moves the object to a position relative to its parent in one or more jumps.</summary>
        public Tween JumpTo(Vector2 place, float height, float seconds, int hops = 1)
        {
            Tween tween = target.MoveTo(place, seconds).With(Ease.Linear);
            tween.Track!.Swing = new Swing(SwingKind.Hop, new Vector4(0, height, 0, 0), hops, 0);
            return tween;
        }

        /// <summary>Pushes the object and lets it swing back. Softness is how far it overshoots, from 0 to 1.</summary>
        public Tween Punch(Vector2 push, float seconds, int swings = 10, float softness = 1) =>
            Swinging(target, Place, SwingKind.Punch, push, seconds, swings, softness);

        /// <summary>Increases the scale by a factor and lets it swing back.</summary>
        public Tween PunchScale(float push, float seconds, int swings = 10, float softness = 1) =>
            Swinging(target, Scale, SwingKind.Punch, new Vector2(push), seconds, swings, softness);

        public Tween Shake(Vector2 strength, float seconds, int swings = 10, float randomness = 1) =>
            Swinging(target, Place, SwingKind.Shake, strength, seconds, swings, randomness);

        public Tween ShakeScale(float strength, float seconds, int swings = 10, float randomness = 1) =>
            Swinging(target, Scale, SwingKind.Shake, new Vector2(strength), seconds, swings, randomness);
    }

    private static Tween Swinging(
        SceneObject target, TweenProperty property, SwingKind kind, Vector2 strength, float seconds, int swings, float softness) =>
        Host.Current.Tweens.Swing(target, property, new Swing(kind, new Vector4(strength, 0, 0), swings, softness), seconds);
}
