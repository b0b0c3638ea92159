using Game.Visuals;

namespace Game.UI;

/// <summary>Particle effects that play once on a widget and remove themselves.</summary>
public static class Celebration
{
    private static readonly string[] ConfettiColors = ["FFB627", "2FC6B4", "FF5D5D", "B766F4", "7BDC5A"];

    /// <summary>Stars that burst from the widget's centre.</summary>
    public static void Burst(Widget widget, Color light) => Play(widget, BurstLayers(light));

    /// <summary>A reusable burst of stars. Each call of <see cref="Particles.Play"/> shows it.</summary>
    public static Particles AddBurst(Widget widget, Color light)
    {
        Particles stars = new(BurstLayers(light)) { IsQuietAtFirst = true };
        widget.Add(new SceneObject(nameof(Celebration)) { Components = [stars] });
        return stars;
    }

    public static void Confetti(Widget widget) => Play(widget,
    [
        .. ConfettiColors.Select(static color => new ParticleLayer("effects/p.shard")
        {
            Count = 16,
            Life = (1.8f, 2.8f),
            Speed = (8, 26),
            Direction = 90,
            Fan = 190,
            Drag = 2.4f,
            Gravity = 7,
            Size = (0.6f, 1),
            Spin = (-500, 500),
            Color = Color.Hex(color),
            IsVital = true,
        }),
    ]);

    private static ParticleLayer[] BurstLayers(Color light) =>
    [
        EffectLayers.Glow(5, 0.4f, shade: Shade.None) with { Color = light, IsGlow = true, IsVital = true },
        new ParticleLayer("status/star") { Count = 14, Life = (0.5f, 0.7f), Speed = (11, 18), Drag = 3, Size = (0.7f, 1.2f), Spin = (-300, 300), IsVital = true },
        EffectLayers.Sparks(18, (14, 26), 0.6f, 1.3f, shade: Shade.None) with { Color = light },
    ];

    private static void Play(Widget widget, params ParticleLayer[] layers)
    {
        // A widget that has just been created has no position before its layout.
        widget.EnsureLayout();
        widget.Add(new SceneObject(nameof(Celebration)) { Components = [new Particles(layers) { EndsObject = true }] });
    }
}
