namespace Game.UI;

public interface IValidate
{
    bool Validate();
}

/// <summary>The unlock condition of a feature.</summary>
public interface IUnlockable : IValidate;
