using System.Numerics;

namespace Game.Battle;

/// <summary>Flat rays that turn slowly around a soft light.</summary>
public sealed class UISunburst : Widget
{
    private const int Rays = 12;
    private const double TurnsPerSecond = 0.025;

    /// <summary>Its opacity is that of the light in the middle; the rays are fainter.</summary>
    public required Func<Color> Light { get; init; }

    protected override void Draw(Batch batch)
    {
        Bounds area = DrawnArea;
        Color light = Light();
        float turn = (RealTime.Now * TurnsPerSecond).Within(1);

        for (int i = 0; i < Rays; i++)
            batch.Pie(Matrix3x2.CreateRotation(MathF.Tau * ((float)i / Rays - turn), area.Centre), area, 0.5f / Rays, light.Faded(0.23f));

        batch.Ellipse(Matrix3x2.Identity, Bounds.Around(area.Centre, area.Size * 0.66f), light, light.WithAlpha(0));
    }
}
