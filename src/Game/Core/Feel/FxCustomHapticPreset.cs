namespace Game.Core;

/// <summary>A short vibration, for players who have it on. On a desktop the camera shakes instead.</summary>
public sealed class FxCustomHapticPreset(float strength = 0.15f, float seconds = 0.3f) : FeedbackStep
{
    protected override float Play(Feedback feedback)
    {
        if (!PlayerSwitches.IsOnVibrate)
            return 0;

        Camera.Main.Shake(strength, seconds);
        return seconds;
    }
}
