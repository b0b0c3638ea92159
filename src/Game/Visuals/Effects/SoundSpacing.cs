namespace Game.Visuals;

/// <summary>Plays only one of several equal sounds that start together.</summary>
internal sealed class SoundSpacing
{
    private const double Spacing = 0.15;

    private double last = double.NegativeInfinity;

    public bool Take(double now)
    {
        if (now - last <= Spacing)
            return false;

        last = now;
        return true;
    }
}
