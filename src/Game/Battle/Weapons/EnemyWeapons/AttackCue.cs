namespace Game.Battle;

/// <summary>
/// Waits for the event of the attack animation that belongs to a trigger: the one that starts right after it, or else the
/// one that is playing. Animations queued behind it on its track count as the same attack.
/// </summary>
internal sealed class AttackCue
{
    private const int AttackTrack = 1;

    private ClipEntry? clip;
    private bool isRaised;

    /// <summary>False if the animation ended or was replaced without the event.</summary>
    public static async Task<bool> Wait(Character holder)
    {
        if (holder.AnimationHandler is not { } animation)
            return false;

        AttackCue cue = new();
        animation.OnStartTracking += cue.OnStart;
        animation.OnEventTracking += cue.OnEvent;
        try
        {
            await holder.NextFrame();
            cue.clip ??= animation.Anim?.Current(AttackTrack) ?? animation.Anim?.Current(0);
            await cue.Follow(holder);
        }
        finally
        {
            animation.OnStartTracking -= cue.OnStart;
            animation.OnEventTracking -= cue.OnEvent;
        }

        if (!cue.isRaised && cue.clip is not { IsInterrupted: true })
            Logger.LogWarningOnce($"[Enemy] {holder.Object.Name}: the animation \"{cue.clip?.Name}\" has no event \"{StepAnimation.ATTACK_TRACKING}\".");
        return cue.isRaised;
    }

    private async Task Follow(Character holder)
    {
        // A queued animation can begin one frame after the one before it has completed.
        for (bool wasOver = false; !isRaised && !(wasOver && IsOver());)
        {
            wasOver = IsOver();
            await holder.NextFrame();
        }

        bool IsOver() => clip is null or { IsDone: true };
    }

    private void OnStart(ClipEntry entry)
    {
        if (clip == null || (clip is { Completions: > 0, IsInterrupted: false } && entry.Track == clip.Track))
            clip = entry;
    }

    private void OnEvent(ClipEntry entry, string name) => isRaised |= name == StepAnimation.ATTACK_TRACKING && (clip == null || entry == clip);
}
