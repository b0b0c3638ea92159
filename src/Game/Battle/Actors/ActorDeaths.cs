namespace Game.Battle;

/// <summary>
/// Tells the battle of every death, a few steps after it, so that all who had a hand in it are done. It belongs to the
/// battle, not to the body: one that is gone by then counts, too.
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
