namespace Engine;

/// <summary>Fills a stretch of stereo samples, left and right in turn, 44,100 pairs a second.</summary>
public delegate void FillSamples(Span<float> samples);

/// <summary>A sound card.</summary>
public interface ISoundDevice : IDisposable
{
    /// <summary>
    /// Opens the card, which from then on asks for samples on a thread of its own, and says whether there is one.
    /// Called again when the card has fallen silent; it may take a while, so it is called beside the frame.
    /// </summary>
    bool Start(FillSamples fill);
}
