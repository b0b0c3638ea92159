using System.Numerics;
using Game.Core;

namespace Game.UI;

/// <summary>
/// An icon that flies to a counter or button. Pooled. The callback always runs, even if the flight is interrupted.
/// </summary>
public sealed class UIFloatIcon : Widget
{
    private const float Speed = 2;

    private static readonly Curve Ease = new(new CurveKey(0, 0, 0, 0.6f), new CurveKey(1, 1, 1.6f, 0));

    private readonly Image icon = new() { Size = new Vector2(72) };
    private readonly WidgetEffect place;
    private Vector2 from;
    private Vector2 to;
    private float duration;
    private Curve? curve;
    private Widget? target;
    private Action<Widget>? callback;

    public UIFloatIcon()
    {
        TouchMode = TouchMode.Transparent;
        Add(icon);
        place = AddEffect();
    }

    public FloatIconAnimationCurveCollection Collection { get; init; } = FloatIconAnimationCurveCollection.Shared;

    /// <summary>The delay before the flight, in seconds.</summary>
    public float StartDelay { get; set; }

    /// <param name="sprite">The icon.</param>
    /// <param name="from">The start, in screen coordinates.</param>
    /// <param name="target">The target. The icon flies to the position that it has now.</param>
    /// <param name="time">Twice the duration of the flight, in seconds.</param>
    /// <param name="callback">Called once, on arrival or when the icon is deactivated before.</param>
    /// <param name="isMoveSimple">Whether to fly along a random curve instead of a straight line.</param>
    public void Set(Sprite? sprite, Vector2 from, Widget target, float time, Action<Widget>? callback = null, bool isMoveSimple = false)
    {
        icon.Show(sprite);
        this.from = from;
        to = target.ToScreen(target.Area.Centre);
        duration = time;
        curve = isMoveSimple ? Collection.MoveOffsetCurve.Random() : null;
        (this.target, this.callback) = (target, callback);
        Show(0);
    }

    /// <summary>Completes when the icon has arrived and returned to its pool.</summary>
    public async Task Run()
    {
        try
        {
            if (StartDelay > 0)
                await Wait(StartDelay);
            await Until(Tweens.Count(this, 0, 1, duration / Speed, Show).With(Ease));
        }
        catch (OperationCanceledException)
        {
            // Deactivated during the flight: this counts as an arrival.
        }

        try
        {
            if (target is { IsAlive: true })
                callback?.Invoke(target);
        }
        catch (Exception error)
        {
            Logger.LogError(nameof(UIFloatIcon), error);
        }
        finally
        {
            SetActive(false);
        }
    }

    public void SetNativeSize()
    {
        icon.Width = null;
        icon.Height = null;
    }

    private void Show(float done)
    {
        Vector2 offset = to - from;
        Vector2 side = new Vector2(-offset.Y, offset.X) * (curve?.At(done) ?? 0);

        // The shift of an effect is scaled with the widget.
        place.Shift = (from + offset * done + side) / LocalScale;
    }
}
