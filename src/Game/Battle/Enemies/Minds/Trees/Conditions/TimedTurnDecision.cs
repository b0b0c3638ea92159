using Game.Data;

namespace Game.Battle;

/// <summary>Succeeds each time it has been asked for so many seconds. Being broken off does not restart the count.</summary>
public sealed class TimedTurnDecision(ValueConfigSearch turnTime) : ActorNode
{
    private float time;

    protected override NodeState OnUpdate(float delta)
    {
        bool isDue = time >= turnTime.For(Object);
        time = isDue ? 0 : time + delta;
        return SuccessOrRunning(isDue);
    }
}
