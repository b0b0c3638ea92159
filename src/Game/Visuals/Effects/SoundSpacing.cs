namespace Game.Visuals;

/// <summary>Plays only one of several equal sounds that start together.</summary>
internal sealed class SoundSpacing
{
    private const double SFX_SPACING = 0.15;

    private double lastPlaySfxTime = double.NegativeInfinity;

    public bool Take(double now)
    {
        if (now - lastPlaySfxTime <= SFX_SPACING)
            return false;

        lastPlaySfxTime = now;
        return true;
    }
}
