/*
 * Starts opacity and colour tweens through static property objects, which a newer tween needs to
 * recognise an older one of the same property and target.
 */
namespace Engine;

/// <summary>Tweens of opacity and colour.</summary>
public static class FadeTweens
{
    private static readonly TweenProperty<Widget> Alpha =
        new(widget => widget.Alpha, (widget, value) => widget.Alpha = value);

    private static readonly TweenProperty<Graphic> Tint =
        new(graphic => graphic.Tint, (graphic, value) => graphic.Tint = value);

    extension(Widget widget)
    {
        /// <summary>Fades it with all its content. 0 is invisible.</summary>
        public Tween FadeTo(float alpha, float seconds) => Tweens.To(widget, Alpha, alpha, seconds);
    }

    extension(Graphic graphic)
    {
        public Tween TintTo(Color tint, float seconds) => Tweens.To(graphic, Tint, tint, seconds);

        // Animates the whole tint, not Alpha, so it replaces a running TintTo of the same graphic.
        public Tween FadeTo(float alpha, float seconds) => graphic.TintTo(graphic.Tint.WithAlpha(alpha), seconds);
    }
}
