namespace Game.Online;

/// <summary>The result of <see cref="CloudSaveController.Save"/>.</summary>
public enum ESaveStatus
{
    Success = 0,
    Failed = 1,

    /// <summary>For a store that answers before it has written; this one does not.</summary>
    Pending = 2,
    Conflict = 3,
}
