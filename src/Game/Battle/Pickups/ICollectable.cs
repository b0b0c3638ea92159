namespace Game.Battle;

/// <summary>Something that the hero's <see cref="Collector"/> can pick up.</summary>
public interface ICollectable
{
    void Collect(Collector collector);

    void MoveToward(Collector collector);

    void SetActive(bool active);
}
