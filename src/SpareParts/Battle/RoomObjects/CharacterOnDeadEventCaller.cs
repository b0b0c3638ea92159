namespace Game.Battle;

/// <summary>Lets an animation event or a feedback end the death of the character above it.</summary>
public sealed class CharacterOnDeadEventCaller : Component
{
    public void OnAction() => Object.FindAbove<Character>()?.OnDead();
}
