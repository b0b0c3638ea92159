using Game.Core;

namespace Game.Online;

/// <summary>Looks again and again whether there is a network, and tells the first result and every change.</summary>
public sealed class AutomaticInternetCheckerService(IInternetChecker checker) : Service
{
    private bool firstChecked;
    private float timeoutSeconds = 3;
    private float checkIntervalSeconds = 5;

    public event Action<bool>? OnConnectionStatusChange;

    /// <summary>False until the first look has ended.</summary>
    public bool Connected { get; private set; }

    public AutomaticInternetCheckerService SetTimeoutSeconds(float seconds)
    {
        timeoutSeconds = seconds;
        return this;
    }

    public AutomaticInternetCheckerService SetCheckIntervalSeconds(float seconds)
    {
        checkIntervalSeconds = seconds;
        return this;
    }

    /// <summary>Starting again ends the watch that runs.</summary>
    public override void OnStart()
    {
        EndFlows();
        RenewFlows();
        Run(Watch());
    }

    private async Task Watch()
    {
        while (true)
        {
            try
            {
                Tell(await checker.IsOnlineAsync(timeoutSeconds));
            }
            catch (Exception error)
            {
                // The state stays as it was: a look that fails or runs out of time says nothing about the network.
                Logger.LogWarningOnce($"[Connectivity] the check failed: {error.Message}");
            }

            await Wait(checkIntervalSeconds);
        }
    }

    private void Tell(bool isConnected)
    {
        if (firstChecked && Connected == isConnected)
            return;

        firstChecked = true;
        Connected = isConnected;
        OnConnectionStatusChange?.Invoke(isConnected);
    }
}
