using System.Numerics;

namespace Engine;

/// <summary>The tweens that everything in the scene has.</summary>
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
        /// <summary>Moves it to a place within its parent.</summary>
        public Tween MoveTo(Vector2 place, float seconds) => Tweens.To(target, Place, place, seconds);

        /// <summary>Grows or shrinks it, both ways alike.</summary>
        public Tween ScaleTo(float scale, float seconds) => target.ScaleTo(new Vector2(scale), seconds);

        public Tween ScaleTo(Vector2 scale, float seconds) => Tweens.To(target, Scale, scale, seconds);

        /// <summary>Turns it to an angle within its parent, by as many full turns as the number says.</summary>
        public Tween TurnTo(float degrees, float seconds) => Tweens.To(target, Turn, degrees, seconds);

        /// <summary>Moves it to a place within its parent in one or more hops.</summary>
        public Tween JumpTo(Vector2 place, float height, float seconds, int hops = 1)
        {
            Tween tween = target.MoveTo(place, seconds).With(Ease.Linear);
            tween.Track!.Swing = new Swing(SwingKind.Hop, new Vector4(0, height, 0, 0), hops, 0);
            return tween;
        }

        /// <summary>Pushes it and lets it swing back. Softness is how far it swings over, 0 to 1.</summary>
        public Tween Punch(Vector2 push, float seconds, int swings = 10, float softness = 1) =>
            Swinging(target, Place, SwingKind.Punch, push, seconds, swings, softness);

        /// <summary>Swells it by a part of its size and lets it swing back.</summary>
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
