using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Visuals;

/// <summary>Fills a box on the ground with several types of particles.</summary>
public sealed class EffectPackHandler : EffectAbstract
{
    private readonly List<Particles> found = [];

    public IReadOnlyList<string> Clips { get; init; } = [];

    public float SoundVol { get; init; } = 1;

    private IReadOnlyList<Particles> PsList
    {
        get
        {
            if (found.Count == 0)
                found.AddRange(Object.FindAllBelow<Particles>(withInactive: true));

            return found;
        }
    }

    public override bool IsUsing() => PsList is [var first, ..] && first.IsPlaying;

    public override EffectAbstract Active(Vector2 position, Vector2 size)
    {
        Object.Teleport(position);

        foreach (Particles particles in PsList)
            (particles.Area, particles.AreaPlace) = (size, new Vector2(0, size.Y / 2));

        Object.SetActive(true);

        if (Clips.Count > 0)
            Sounds.Play(Dice.Pick(Clips), SoundVol);

        return this;
    }
}
