namespace Game.Battle;

/// <summary>Blends a line through evenly spaced colours. The last one stays.</summary>
public sealed class FxLineRendererColor(LineGraphic line, float duration, params Color[] gradient) : FxLerpStep(duration)
{
    protected override void Lerp(float progress)
    {
        float place = progress * (gradient.Length - 1);
        int from = (int)place;
        line.Tint = gradient[from].Mixed(gradient[Math.Min(from + 1, gradient.Length - 1)], place - from);
        line.EndTint = line.Tint;
    }
}
