namespace Engine;

/// <summary>Fills a stretch of stereo samples, left and right in turn, 44,100 pairs a second.</summary>
public delegate void FillSamples(Span<float> samples);

/// <summary>A sound card.</summary>
public interface ISoundDevice : IDisposable
{
    /// <summary>
    /// Opens the sound card, which then requests samples on its own thread; returns false when there is none. Called again after
    /// the card has stopped. It may be slow, so it runs on a background thread.
    /// </summary>
    bool Start(FillSamples fill);
}
