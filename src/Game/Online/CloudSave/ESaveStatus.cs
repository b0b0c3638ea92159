namespace Game.Online;

/// <summary>The result of <see cref="CloudSaveController.Save"/>.</summary>
public enum ESaveStatus
{
    Success = 0,
    Failed = 1,
    Conflict = 3,
}
