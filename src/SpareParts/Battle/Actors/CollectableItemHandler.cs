namespace Game.Battle;

/// <summary>Marks a character who picks things up.</summary>
public sealed class CollectableItemHandler : Component
{
    public Character? Character { get; private set; }

    public void SetUp(Character character) => Character = character;
}
