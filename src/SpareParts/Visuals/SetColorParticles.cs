namespace Game.Visuals;

/// <summary>Colours all particle effects on its object and below. New particles are white and change to the colour.</summary>
public class SetColorParticles : Component
{
    private readonly List<Particles> particles = [];

    /// <summary>The opacity of the colour is ignored.</summary>
    public void SetColor(Color colour)
    {
        particles.Clear();
        Object.FindAllBelow(particles);

        foreach (Particles effect in particles)
            SetTargetColor(effect, colour with { A = 255 });
    }

    protected virtual void SetTargetColor(Particles effect, Color colour) => effect.Shades = new Shades(Color.White, colour, colour);
}

/// <summary>Colours particles from the start.</summary>
public sealed class SetStartColorParticles : SetColorParticles
{
    protected override void SetTargetColor(Particles effect, Color colour) => effect.Shades = new Shades(colour, colour, colour);
}
