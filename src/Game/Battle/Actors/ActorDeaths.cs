namespace Game.Battle;

/// <summary>
/// Announces each death a few steps later, when everything that took part in it is done. This object belongs to the battle,
/// not to the actor, so the death of an actor that has been removed meanwhile is announced too.
/// </summary>
internal sealed class ActorDeaths
{
    private const int StepsUntilTold = 5;

    private readonly FlowGroup flows = new();

    public ActorDeaths() => Scenes.Changing += flows.Stop;

    public event Action<ActorBase, ActorBase?>? Told;

    public void TellLater(ActorBase dead, ActorBase? attacker, Action andThen) => flows.Run(Tell(dead, attacker, andThen));

    public void TellNow(ActorBase dead, ActorBase? attacker) => Listeners.Call(Told, dead, attacker);

    private async Task Tell(ActorBase dead, ActorBase? attacker, Action andThen)
    {
        for (int i = 0; i < StepsUntilTold; i++)
            await flows.NextStep();

        TellNow(dead, attacker);
        andThen();
    }
}
