namespace Game.UI;

public interface IValidate
{
    bool Validate();
}

/// <summary>What the player has to have reached before a feature opens.</summary>
public interface IUnlockable : IValidate;
