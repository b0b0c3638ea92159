namespace Game.Battle;

/// <summary>Shows the actor's entrance. Before it the actor is neither seen nor hit, and it is not activated until the animation is over.</summary>
public sealed class ActorAppearState : BaseState
{
    private IDisposable? absence;
    private bool isCurrent;

    public string SpawnAnim { get; init; } = "appear";

    /// <summary>Queued after the entrance.</summary>
    public string Animation { get; init; } = "idle";

    public required Type NextState { get; init; }

    public override void InitializeStateMachine() => absence ??= Character.Vanish();

    public override void Enter()
    {
        base.Enter();
        absence?.Dispose();
        isCurrent = true;
        ClipEntry? entrance = Character.AnimationHandler?.SetAnimation(SpawnAnim);
        Character.AnimationHandler?.AddAnimation(0, Animation, isLoop: false);
        Character.Run(Appear(entrance));
    }

    public override void Exit()
    {
        absence?.Dispose();
        isCurrent = false;
    }

    /// <summary>An actor that is not activated does not tick its machine, so the state does. A replaced entrance counts as over.</summary>
    private async Task Appear(ClipEntry? entrance)
    {
        using (Character.Locks.Activity.Hold())
        {
            do
            {
                await Character.NextStep();
                if (!Character.IsDead)
                    Character.Machine.Ticks();
            }
            while (isCurrent && entrance is { IsDone: false });
        }

        if (isCurrent && !Character.IsDead)
            Character.Machine.ChangeState(NextState);
    }
}
