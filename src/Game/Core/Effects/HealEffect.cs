using System.Numerics;
using Engine;

namespace Game.Core;

/// <summary>Green stars that rise from whoever is healed, with the amount above them.</summary>
public sealed class HealEffect : EffectAbstract
{
    private const float LONGEST = 1.5f;

    private double end;

    public IReadOnlyList<string> Clips { get; init; } = [];

    public float SoundVolume { get; init; } = 1;

    private Particles? Particles => field ??= Object.FindBelow<Particles>(withInactive: true);

    private TextGraphic? Text => field ??= Object.FindBelow<TextGraphic>(withInactive: true);

    public override bool IsUsing() => GameTime.Now < end && Particles is { IsPlaying: true };

    public override void Stop() => Particles?.Stop();

    public override EffectAbstract Active(Vector2 position, string text)
    {
        Object.LocalScale = Vector2.One;
        Object.Teleport(position);
        Text?.Set(text);
        end = GameTime.Now + LONGEST;

        if (Object.IsActiveInScene)
            Particles?.Play();
        else
            Object.SetActive(true);

        if (Clips.Count > 0)
            Sounds.Play(Clips[Dice.Range(0, Clips.Count)], SoundVolume);

        return this;
    }

    /// <summary>On whom it is hung, it stays for as long as its particles play.</summary>
    public override EffectAbstract SetParent(SceneObject target)
    {
        end = double.PositiveInfinity;
        return base.SetParent(target);
    }

    public void Clear() => end = 0;
}
