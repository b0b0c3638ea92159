using System.Numerics;

namespace Game.UI;

/// <summary>
/// Scrolls a point or an item to the centre of a scroll view. Scroll positions go from 0 to 1, with (0, 1) at the
/// upper left. Points are relative to the lower left corner of the content.
/// </summary>
public static class ScrollViewFocusFunctions
{
    private const float CloseEnough = 0.05f;

    extension(ScrollView view)
    {
        public Vector2 CalculateFocusedScrollPosition(Vector2 focusPoint)
        {
            Vector2 content = view.ContentSize;
            return view.PositionOf(new Vector2(focusPoint.X, content.Y - focusPoint.Y));
        }

        public Vector2 CalculateFocusedScrollPosition(Widget item) => view.PositionOf(view.MiddleOf(item));

        public void FocusAtPoint(Vector2 focusPoint) => view.NormalizedPosition = view.CalculateFocusedScrollPosition(focusPoint);

        public void FocusOnItem(Widget item) => view.NormalizedPosition = view.CalculateFocusedScrollPosition(item);

        /// <summary>Scrolls with easing, for one second divided by the speed.</summary>
        public async Task LerpToScrollPositionCoroutine(Vector2 target, float speed)
        {
            Vector2 start = view.NormalizedPosition;
            Tween tween = Tweens.Count(view, 0, 1, 1 / speed, done => view.NormalizedPosition = start + (target - start) * done);
            await view.Until(tween);
        }

        public Task FocusAtPointCoroutine(Vector2 focusPoint, float speed) =>
            view.LerpToScrollPositionCoroutine(view.CalculateFocusedScrollPosition(focusPoint), speed);

        /// <summary>The item's position is read after the delay.</summary>
        public async Task FocusOnItemCoroutine(Widget item, float speed, float delay = 0)
        {
            if (delay > 0)
                await view.Wait(delay);
            await view.LerpToScrollPositionCoroutine(view.CalculateFocusedScrollPosition(item), speed);
        }

        /// <summary>Scrolls in equal steps, sixty times a second, and ends exactly at the target.</summary>
        public async Task MoveToScrollPositionCoroutine(Vector2 target, float speed)
        {
            while (Vector2.Distance(view.NormalizedPosition, target) is var left && left > CloseEnough)
            {
                float step = speed * RealTime.Delta * 60;
                view.NormalizedPosition = Vector2.Lerp(view.NormalizedPosition, target, Math.Min(step / left, 1));
                await view.NextFrame();
            }

            view.NormalizedPosition = target;
        }

        public Task MoveToItemCoroutine(Widget item, float speed) => view.MoveToScrollPositionCoroutine(view.CalculateFocusedScrollPosition(item), speed);

        /// <summary>The scroll position that centres a point, given relative to the upper left corner of the content.</summary>
        private Vector2 PositionOf(Vector2 point)
        {
            Vector2 range = view.Range;
            Vector2 now = view.NormalizedPosition;
            Vector2 offset = view.Clamped(point - view.ViewSize / 2);
            return new Vector2(range.X > 0 ? offset.X / range.X : now.X, range.Y > 0 ? 1 - offset.Y / range.Y : now.Y);
        }
    }
}
