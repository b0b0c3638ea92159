/*
 * Replaces the animation of UITweenBase with sounds, and returns completed tasks so that a screen
 * does not wait for them to finish playing.
 */
namespace Game.UI;

/// <summary>Plays a sound when shown, and optionally another when hidden.</summary>
public sealed class UITweenPlayAudio : UITweenBase
{
    public required string SFX_Address { get; init; }

    public string? SFX_Hide { get; init; }

    public float Volume { get; init; } = 1;

    public override Task Show()
    {
        Sounds.Play(SFX_Address, Volume);
        return Task.CompletedTask;
    }

    public override Task Hide()
    {
        // Without this sound, hiding is silent and still completes at once.
        if (SFX_Hide != null)
            Sounds.Play(SFX_Hide, Volume);
        return Task.CompletedTask;
    }
}
