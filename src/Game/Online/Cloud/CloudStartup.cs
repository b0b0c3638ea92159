using Game.Core;

namespace Game.Online;

/// <summary>
/// Checks once per run whether the cloud services can be used, and notifies the services that wait for them. An unclear
/// answer counts as usable, because each service handles its own failures.
/// </summary>
public sealed class CloudStartup(ICloudCheck check, IAnalyticsStore analytics) : Service
{
    private bool isInit;
    private Action? waiting;

    public DependencyStatus DependencyStatus { get; private set; } = DependencyStatus.UnavailableOther;

    public bool IsReady { get; private set; }

    /// <summary>Calls the action once, as soon as the cloud services can be used; at once if they already can.</summary>
    public void WhenReady(Action act)
    {
        if (IsReady)
            Listeners.Call(act);
        else
            waiting += act;
    }

    public override void OnInit()
    {
        if (isInit)
            return;

        isInit = true;
        Run(Init());
    }

    private async Task Init()
    {
        try
        {
            DependencyStatus = await check.CheckAndFix();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Logger.LogWarning($"[Cloud] the check failed: {error.Message}");
        }

        Logger.Log($"CLOUD INITIALIZED {DependencyStatus}");
        analytics.SetCollection(isOn: true);
        if (DependencyStatus is DependencyStatus.Available or DependencyStatus.UnavailableOther)
            BeReady();
        else
            Logger.LogWarning($"Could not resolve all cloud dependencies: {DependencyStatus}");
    }

    private void BeReady()
    {
        IsReady = true;
        Listeners.Call(waiting);
        waiting = null;
    }
}
