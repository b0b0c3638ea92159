namespace Game.Data;

/// <summary>A section of the player's save.</summary>
public interface IDatasave
{
    /// <summary>Fixes data of older versions. Called when all services have started.</summary>
    void Fix();

    /// <summary>Called when a new UTC day begins. The section is saved afterwards.</summary>
    void NextDay();

    void Save();

    /// <summary>Called when all sections and services exist, before any service starts.</summary>
    void OnLoaded();
}
