using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>A coloured rim around the owner's figure, with particles, while the buff acts. A sound marks its beginning.</summary>
public sealed class BuffAura : BaseBuffObject
{
    private const int RimCopies = 8;
    private const float FadePerSecond = 5;

    private readonly Particles particles;
    private readonly Sprite glow = Sprites.Get("effects/p.glow");
    private float shown;
    private bool isActing;

    public BuffAura(Particles particles) => (this.particles, DrawLayer, Order) = (particles, DrawLayers.Hero, -3);

    /// <summary>Empty for none.</summary>
    public string Sound { get; init; } = "";

    /// <summary>Units by which the rim stands out; 0 draws only the particles.</summary>
    public float RimWidth { get; init; } = 0.07f;

    /// <summary>Radians a second at which the rim pulses.</summary>
    public float Pulse { get; init; } = 4;

    /// <summary>For a buff that does not know by itself when it acts.</summary>
    public Func<AbstractBuff, float> Intensity { get; init; } = static buff => buff.Intensity;

    protected override void OnCreated() => Object.Add(new SceneObject("Aura") { LocalPosition = new Vector2(0, 0.8f), Components = [particles] });

    protected override void OnEnabled()
    {
        base.OnEnabled();
        (shown, isActing) = (0, false);
    }

    protected override void OnUpdate(float delta)
    {
        float wanted = Buff.Caster.IsDead ? 0 : Intensity(Buff);
        shown += Math.Clamp(wanted - shown, -FadePerSecond * delta, FadePerSecond * delta);

        if (wanted > 0 == isActing)
            return;

        isActing = !isActing;

        if (isActing)
            Begin();
        else
            particles.Stop();
    }

    protected override void DrawLook(Batch batch)
    {
        if (shown <= 0 || RimWidth == 0 || Buff.Caster.AnimationHandler?.Anim is not { } figure)
            return;

        Color color = particles.Shades.Base;
        float beat = 1 + 0.25f * MathF.Sin(Seconds * Pulse);
        batch.Image(glow, Matrix3x2.Identity, Bounds.Around(Middle, new Vector2(3.4f + 0.6f * beat)), color.WithAlpha(0.6f * shown));

        // The rim is the figure's own silhouette, drawn behind it and shifted to all sides.
        Color cover = figure.Cover;
        figure.Cover = color;

        for (int i = 0; i < RimCopies; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.Tau * i / RimCopies);
            figure.Draw(batch, figure.Object.DrawMatrix * Matrix3x2.CreateTranslation(new Vector2(cos, sin) * RimWidth * beat * shown));
        }

        figure.Cover = cover;
    }

    private void Begin()
    {
        particles.Play();

        if (Sound != "")
            Sounds.Play(Sound);
    }
}
