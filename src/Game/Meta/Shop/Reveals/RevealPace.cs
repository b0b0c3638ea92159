namespace Game.Meta;

/// <summary>The timing and the shape of a reveal's fan of strips.</summary>
/// <param name="NumberItemOfOneLine">How many finds one strip stops on.</param>
/// <param name="TimeChestFX">Seconds that the outermost strips spin at full speed.</param>
/// <param name="TimeDelayStop">How many seconds later than its outer neighbour a strip stops.</param>
/// <param name="DelaySpawn">How many seconds later than the others the outermost strips appear.</param>
/// <param name="OffsetAngle">Degrees between neighbours.</param>
public sealed record RevealPace(int NumberItemOfOneLine, float TimeChestFX, float TimeDelayStop, float DelaySpawn, float OffsetAngle)
{
    public static readonly RevealPace Single = new(1, 0.6f, 0.6f, 0, 34);
    public static readonly RevealPace Ten = new(2, 1.2f, 0.9f, 0.3f, 27);
}
