using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Visuals;

/// <summary>Particles with a sound: impacts, dust, flashes, spawns and most else that flares up in a battle.</summary>
public sealed class NormalEffect : ParticleEffect
{
    /// <summary>On a boss, particles for ordinary enemies would be lost.</summary>
    private const float UsualHeight = 1.7f;

    /// <summary>Such sounds come at most once in a short while, so that many impacts at a time make one.</summary>
    public bool LimitsSound { get; init; }

    /// <summary>Laid over the figure on which it is switched on.</summary>
    public Color Cover { get; init; } = Color.Clear;

    private Figure? covered;

    public override bool IsUsing() => Particles is { IsPlaying: true };

    public override void Active() => Start();

    public override void Active(SceneObject parent)
    {
        Object.SetParent(parent);
        Object.LocalPosition = Vector2.Zero;
        Start();
    }

    public override EffectAbstract Active(Vector2 position) => Active(position, 1f);

    public override EffectAbstract Active(Vector2 position, float size)
    {
        Object.LocalScale = new Vector2(size);
        Object.Teleport(position);
        Start();
        return this;
    }

    public override EffectAbstract ActiveTowards(Vector2 position, Vector2 direction)
    {
        Object.Forward = direction;
        return Active(position);
    }

    public override EffectAbstract Active(Graphic graphic, float scale = 1)
    {
        Bounds bounds = graphic.Bounds;

        if (graphic is Figure figure)
        {
            bounds = figure.Body;
            Lay(figure);
        }

        if (Particles is { } particles)
            (particles.Area, particles.Size) = (bounds.Size, scale * MathF.Max(1, bounds.Size.Y / UsualHeight));

        return Active(bounds.Centre);
    }

    public override EffectAbstract SetColor(Color colour)
    {
        if (Particles is { } particles)
            particles.Shades = new Shades(colour);

        return this;
    }

    protected override void OnDisabled()
    {
        Lay(null);
        base.OnDisabled();
    }

    protected override bool CanBeHeard() => !LimitsSound || Host.Current.GetOrAdd<SoundSpacing>().Take(GameTime.Now);

    /// <summary>When two lie over the same figure, the later one is seen until it ends.</summary>
    private void Lay(Figure? figure)
    {
        if (Cover.A == 0)
            return;

        if (covered != null && covered.Cover == Cover)
            covered.Cover = Color.Clear;

        covered = figure;

        if (figure != null)
            figure.Cover = Cover;
    }
}
