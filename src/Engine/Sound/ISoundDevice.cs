namespace Engine;

/// <summary>Fills a buffer with stereo samples, alternating left and right, at 44,100 Hz.</summary>
public delegate void FillSamples(Span<float> samples);

/// <summary>A sound card.</summary>
public interface ISoundDevice : IDisposable
{
    /// <summary>
    /// Opens the sound card, which then requests samples on its own thread. Returns false when there is none.
    /// Called again after the card has stopped. May be slow, so it runs on a background thread.
    /// </summary>
    bool Start(FillSamples fill);
}
