namespace Game.Battle;

/// <summary>A behaviour, state or action that brings other enemies into the battle. The content check looks for their rows.</summary>
public interface ISummoner
{
    /// <summary>The id of the enemies that it brings.</summary>
    string SummonedId { get; }
}
