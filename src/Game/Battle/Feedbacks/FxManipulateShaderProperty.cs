namespace Game.Battle;

/// <summary>Covers a figure with a colour whose strength follows a curve, then restores the figure's own cover.</summary>
public sealed class FxManipulateShaderProperty(Figure figure, Color colour, float duration, Curve curve) : FxLerpStep(duration)
{
    private Color? original;

    protected override void Lerp(float progress)
    {
        original ??= figure.Cover;
        figure.Cover = colour.WithAlpha(Math.Clamp(curve.At(progress), 0, 1));
    }

    protected override void Stop(Feedback feedback)
    {
        base.Stop(feedback);
        Complete();
    }

    protected override void Complete()
    {
        figure.Cover = original ?? figure.Cover;
        original = null;
    }
}
