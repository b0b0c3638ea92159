namespace Game.Visuals;

/// <summary>Lets one of many sounds through that come at the same time.</summary>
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
