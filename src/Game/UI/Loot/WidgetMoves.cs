using System.Numerics;

namespace Game.UI;

public static class WidgetMoves
{
    extension(Widget widget)
    {
        /// <summary>A short squeeze, for a widget that received something.</summary>
        public void Punch()
        {
            if (widget.Find<Squeeze>() is not { } squeeze)
                squeeze = widget.Add(new Squeeze());
            squeeze.Play();
        }
    }

    private sealed class Squeeze : UIEntityBehaviour
    {
        private Tween tween;

        public void Play()
        {
            tween.Stop();
            tween = Scale(1, 0.7f, 0.1f).With(Ease.InSine).Then(() => tween = Scale(0.7f, 1, 0.25f).With(Ease.OutBack));
        }

        protected override void OnDisabled()
        {
            tween.Stop();
            Effect.Reset();
        }

        private Tween Scale(float from, float to, float seconds) => Tweens.Count(this, from, to, seconds, scale => Effect.Scale = new Vector2(scale));
    }
}
