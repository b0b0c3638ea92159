namespace Game.Visuals;

/// <summary>Recolours all effects on its object and below, from white at birth to the colour.</summary>
public class SetColorParticles : Component
{
    private readonly List<Particles> particles = [];

    /// <summary>The opacity of the colour does not count.</summary>
    public void SetColor(Color colour)
    {
        particles.Clear();
        Object.FindAllBelow(particles);

        foreach (Particles effect in particles)
            SetTargetColor(effect, colour with { A = 255 });
    }

    protected virtual void SetTargetColor(Particles effect, Color colour) => effect.Shades = new Shades(Color.White, colour, colour);
}

/// <summary>Gives them the one colour from birth on.</summary>
public sealed class SetStartColorParticles : SetColorParticles
{
    protected override void SetTargetColor(Particles effect, Color colour) => effect.Shades = new Shades(colour, colour, colour);
}
