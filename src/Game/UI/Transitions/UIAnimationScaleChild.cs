/*
 * Sets each widget to zero scale in Prepare, then chains two tweens in Enter to make it pop in.
 */
using System.Numerics;

namespace Game.UI;

/// <summary>Scales its widgets in, one after another.</summary>
public sealed class UIAnimationScaleChild : ChildAnimator
{
    protected override float Pause => 0.05f;

    protected override void Prepare(WidgetEffect effect) => effect.Scale = Vector2.Zero;

    /// <summary>
    /// Grows to 1.1 in 0.2 seconds, then settles at 1 in another 0.1.
    /// </summary>
    protected override void Enter(WidgetEffect effect) => Grow(effect, 0, 1.1f, 0.2f).Then(() => Grow(effect, 1.1f, 1, 0.1f));

    private Tween Grow(WidgetEffect effect, float from, float to, float seconds) =>
        Tweens.Count(this, from, to, seconds, scale => effect.Scale = new Vector2(scale));
}
