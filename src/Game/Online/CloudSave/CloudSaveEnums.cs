namespace Game.Online;

/// <summary>The two sides of a conflict.</summary>
public enum ESaveType
{
    Local,
    Cloud,
}

/// <summary>The result of <see cref="CloudSaveController.Validate"/>.</summary>
public enum EStatus
{
    Normal,

    /// <summary>The player has to choose and cannot be asked now, as in a battle.</summary>
    Conflict,
    Failed,
}

/// <summary>The result of <see cref="CloudSaveController.Save"/>.</summary>
public enum ESaveStatus
{
    Success = 0,
    Failed = 1,
    Conflict = 3,
}
