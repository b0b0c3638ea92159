namespace Game.Battle;

/// <summary>Animates the width of a line; <paramref name="target"/> is its width where the curve is 1.</summary>
public sealed class FxLineRendererWidth(LineGraphic line, float target, float duration, Curve curve) : FxLerpStep(duration)
{
    protected override void Lerp(float progress) => line.Width = curve.At(progress) * target;
}
