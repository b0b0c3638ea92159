/*
 * Each enabling sets two deadlines on the clock and lights the fuse; with the defaults the glow
 * starts after 2 seconds and the burst follows at 3. Fixed steps compare the clock with both, and
 * the burst puts the fuse out until the next enabling.
 */
using Game.Data;

namespace Game.Battle;

/// <summary>A fuse: after some time its object glows, then explodes once.</summary>
public sealed class AutoDestroyBulletHitTrigger : Component
{
    private double glows;
    private double bursts;
    private bool isLit;

    public ValueConfigSearch Duration { get; init; } = new("", 3);

    /// <summary>Seconds of glowing at the end of the fuse.</summary>
    public ValueConfigSearch DurationStartAction { get; init; } = new("", 1);

    public SceneObject? Effect1 { get; init; }

    public SceneObject? Effect2 { get; init; }

    private InvokeHitByTrigger Hit => field ??= Get<InvokeHitByTrigger>();

    protected override void OnEnabled()
    {
        bursts = Clock.Now + Duration.FloatValue;
        glows = bursts - DurationStartAction.FloatValue;
        isLit = true;
        Show(glows: false);
    }

    protected override void OnFixedUpdate(float step)
    {
        if (!isLit)
            return;

        // An active Effect1 means the glow has not started, so the switch happens once.
        if (Effect1 is { IsActive: true } && Clock.Now >= glows)
            Show(glows: true);
        // The tolerance keeps a rounding error from delaying the burst by a step.
        if (Clock.Now < bursts - 1e-6)
            return;

        isLit = false;
        Hit.ActionImmediate();
    }

    private void Show(bool glows)
    {
        Effect1?.SetActive(!glows);
        Effect2?.SetActive(glows);
    }
}
