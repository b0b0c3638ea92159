namespace Game.Battle;

/// <summary>Waits so many seconds on the clock of the chain's owner. Slow motion does not stretch it.</summary>
public sealed class WaitTask(float timeRest = 1) : BaseTask
{
    protected override async Task Act() => await Wait(timeRest);
}
