namespace Game.Online;

/// <summary>The result of <see cref="CloudSaveController.Validate"/>.</summary>
public enum EStatus
{
    Normal,

    /// <summary>The player has to choose and cannot be asked now, as in a battle.</summary>
    Conflict,
    Failed,
}
