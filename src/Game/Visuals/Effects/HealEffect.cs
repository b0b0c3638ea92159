using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Visuals;

/// <summary>Green stars that rise from a healed actor, with the amount above them.</summary>
public sealed class HealEffect : ParticleEffect
{
    private const float Longest = 1.5f;

    private double end;

    private TextGraphic? HealText => field ??= Object.FindBelow<TextGraphic>(withInactive: true);

    public override bool IsUsing() => GameTime.Now < end && Particles is { IsPlaying: true };

    public override EffectAbstract Active(Vector2 position, string text)
    {
        Object.LocalScale = Vector2.One;
        Object.Teleport(position);
        HealText?.Set(text);
        end = GameTime.Now + Longest;
        Start();
        return this;
    }

    /// <summary>Stays with its target for as long as its particles play.</summary>
    public override EffectAbstract SetParent(SceneObject target)
    {
        end = double.PositiveInfinity;
        return base.SetParent(target);
    }

    public void Clear() => end = 0;
}
