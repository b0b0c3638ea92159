using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Visuals;

/// <summary>Particles with a sound, for impacts, dust, flashes, spawns and most other effects of battles.</summary>
public sealed class NormalEffect : ParticleEffect
{
    /// <summary>The target height for which effects are made. They are enlarged for bosses.</summary>
    private const float UsualHeight = 1.7f;

    /// <summary>Whether the sound is limited to one in a short time, for effects that often appear together.</summary>
    public bool LimitSFX { get; init; }

    /// <summary>A colour over the target figure.</summary>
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

    protected override bool CanBeHeard() => !LimitSFX || Host.Current.GetOrAdd<SoundSpacing>().Take(GameTime.Now);

    /// <summary>If two effects colour the same figure, the later one is shown until it ends, and then the other one again.</summary>
    private void Lay(Figure? figure)
    {
        if (Cover.A == 0)
            return;

        Figure? before = covered;
        covered = figure;

        if (before != null && before.Cover == Cover)
            before.Cover = FindOther(before)?.Cover ?? Color.Clear;
        if (figure != null)
            figure.Cover = Cover;
    }

    /// <summary>Effects that colour a figure hang on the same actor.</summary>
    private NormalEffect? FindOther(Figure figure)
    {
        foreach (SceneObject sibling in Object.Parent?.Children ?? [])
        {
            if (sibling.Find<NormalEffect>() is { } other && other.covered == figure)
                return other;
        }

        return null;
    }
}
