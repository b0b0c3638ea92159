namespace Game.Battle;

/// <summary>Sends the collectables that enter its trigger to a collector.</summary>
public sealed class ItemCatcher(Collector collector) : Component, ITriggerListener
{
    public void OnTriggerBegin(Collider other) => other.Find<ICollectable>()?.MoveToward(collector);
}
