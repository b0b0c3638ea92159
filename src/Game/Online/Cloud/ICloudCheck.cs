namespace Game.Online;

/// <summary>What the check of the cloud services found.</summary>
public enum DependencyStatus
{
    Available = 0,
    UnavailableDisabled = 1,
    UnavailableInvalid = 2,
    UnavailableMissing = 3,
    UnavailablePermission = 4,
    UnavailableUpdateRequired = 5,
    UnavailableUpdating = 6,

    /// <summary>The check gave no clear answer; the services may still work.</summary>
    UnavailableOther = 7,
}

/// <summary>Checks whether the cloud services can be used, and repairs what it can.</summary>
public interface ICloudCheck
{
    Task<DependencyStatus> CheckAndFix();
}

/// <summary>The check for the local stand-ins, which are available unless a developer simulates a failure.</summary>
public sealed class LocalCloudCheck(SimulatedFailures failures) : ICloudCheck
{
    public async Task<DependencyStatus> CheckAndFix() =>
        await failures.Request(EService.Cloud) ? DependencyStatus.Available : DependencyStatus.UnavailableInvalid;
}
