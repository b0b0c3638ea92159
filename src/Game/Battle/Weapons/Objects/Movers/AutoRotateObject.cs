/*
 * Adds the speed, scaled by game time, to the local rotation in each fixed step, once Play has run
 * and while not paused.
 */
using Game.Data;

namespace Game.Battle;

/// <summary>Spins a skill object, with everything that hangs on it.</summary>
public class AutoRotateObject : Component, IRotate
{
    private float origin;
    private bool isTurning;
    private bool isPaused;

    public Stat? Speed { get; set; }

    public virtual void Play() => (isTurning, isPaused) = (true, false);

    public void PauseRotate() => isPaused = true;

    public void ResumeRotate() => isPaused = false;

    protected override void OnCreated() => origin = Object.LocalRotation;

    protected override void OnFixedUpdate(float step)
    {
        if (isTurning && !isPaused && Speed != null)
            Object.LocalRotation += Speed.Value * GameTime.Delta;
    }

    /// <summary>
    /// Returns to the rotation held at creation, so spins don't add up over reuses; Play is needed
    /// again afterwards.
    /// </summary>
    protected override void OnDisabled() => (Object.LocalRotation, isTurning) = (origin, false);
}
