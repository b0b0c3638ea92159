using System.Numerics;

namespace Game.UI;

/// <summary>Moves to another widget along a curve. Hiding does nothing.</summary>
public sealed class UITweenMoveCurveOffset : UITweenBase
{
    private Vector2 offset;

    public required Widget Target { get; init; }

    /// <summary>The height of the path above a straight line, in design pixels, over the progress from 0 to 1.</summary>
    public Curve CurveOffset { get; init; } = new((0, 0));

    public override Task Show()
    {
        // Reads both positions without the shift of an earlier transition.
        Effect.Shift = Vector2.Zero;
        Widget holder = RectTransform.Outer ?? RectTransform;
        offset = holder.FromScreen(Target.ToScreen(Target.Area.Centre)) - holder.FromScreen(RectTransform.ToScreen(RectTransform.Area.Centre));
        base.Init();
        return base.Show();
    }

    public override Task Hide() => Task.CompletedTask;

    protected override void Look(float share) =>
        Effect.Shift = offset * Math.Clamp(share, 0, 1) + new Vector2(0, share is > 0 and < 1 ? CurveOffset.At(share * CurveOffset.Length) : 0);
}
