namespace Game.Battle;

/// <summary>
/// Announces each death a few steps later, when everything that took part in it is done. This object belongs to the battle,
/// not to the actor, so the death of an actor that has been removed meanwhile is announced too.
/// </summary>
internal sealed class ActorDeaths
{
    private const int DelaySteps = 5;

    private readonly FlowGroup flows = new();

    public ActorDeaths() => Scenes.Changing += flows.Stop;

    public event Action<ActorBase, ActorBase?>? Died;

    public void RaiseLater(ActorBase dead, ActorBase? attacker, Action andThen) => flows.Run(RaiseAfterDelay(dead, attacker, andThen));

    public void RaiseNow(ActorBase dead, ActorBase? attacker) => Listeners.Call(Died, dead, attacker);

    private async Task RaiseAfterDelay(ActorBase dead, ActorBase? attacker, Action andThen)
    {
        for (int i = 0; i < DelaySteps; i++)
            await flows.NextStep();

        RaiseNow(dead, attacker);
        andThen();
    }
}
