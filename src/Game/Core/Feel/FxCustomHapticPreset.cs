namespace Game.Core;

/// <summary>A jolt, for players who have vibration on. A desktop gives it to the picture, as it has nothing in the hand.</summary>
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
