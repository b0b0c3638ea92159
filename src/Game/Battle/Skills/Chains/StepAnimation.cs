namespace Game.Battle;

/// <summary>
/// An animation that a step has started. The step hears the events of this one playing only, and only until the step ends.
/// An animation that something else replaces counts as over.
/// </summary>
public sealed class StepAnimation
{
    /// <summary>The event at which a blow lands or a shot leaves.</summary>
    public const string ATTACK_TRACKING = "attack_tracking";

    /// <summary>The event at which a jump leaves the ground.</summary>
    public const string JumpEvent = "jump_tracking";

    private const float FadeSeconds = 0.1f;

    private readonly SkillTask step;
    private readonly AnimationHandler animator;

    internal StepAnimation(SkillTask step, AnimationHandler animator, ClipEntry entry) =>
        (this.step, this.animator, Entry) = (step, animator, entry);

    public ClipEntry Entry { get; }

    /// <summary>It has played to its end (a loop: once), or was replaced.</summary>
    public bool IsOver => Entry.IsDone;

    /// <summary>Calls back at each "attack_tracking" event.</summary>
    public StepAnimation OnAttack(Action action) => On(ATTACK_TRACKING, action);

    /// <summary>Calls back at each event of that name. If the animation has none, the attack is given up.</summary>
    public StepAnimation On(string eventName, Action action)
    {
        if (animator.Anim?.Skeleton.HasEvent(Entry.Name, eventName) != true)
            throw step.GiveUp(SkillCheck.NoEvent(Entry.Name, eventName));

        return OnAnyEvent(name =>
        {
            if (name == eventName)
                action();
        });
    }

    public StepAnimation OnAnyEvent(Action<string> action)
    {
        void Hear(ClipEntry entry, string name)
        {
            if (step.IsRunning)
                step.Guard(action, name);
        }

        Entry.EventRaised += Hear;
        step.AtStepEnd(() => Entry.EventRaised -= Hear);
        return this;
    }

    /// <summary>The result is false if the time ran out first.</summary>
    public FlowWait UntilOver(float atMost = float.PositiveInfinity) => step.Until(() => IsOver, atMost);

    /// <summary>Waits for the next event of that name. The result is false if the animation is over without it.</summary>
    public async Task<bool> UntilEvent(string eventName = ATTACK_TRACKING)
    {
        bool hasCome = false;
        On(eventName, () => hasCome = true);
        await step.Until(() => hasCome || IsOver);
        return hasCome;
    }

    /// <summary>When the cast ends, no warning plays on without its blow and the body does not keep a finished pose.</summary>
    internal void RestorePose()
    {
        bool hasEnded = IsOver && !Entry.Loops;
        if (animator.Anim?.Current(Entry.Track) != Entry || !(hasEnded || step.Runner.WasCutShort))
            return;

        if (Entry.Track != 0)
            animator.Anim.PlayNothing(Entry.Track, FadeSeconds);
        else if (animator.Character?.MoveHandler is { IsMoving: true })
            animator.SetRun();
        else
            animator.SetIdle();
    }
}
