namespace Engine;

/// <summary>
/// Keeps a sound device running. It may be missing or unplugged at any time: the game then continues silently and
/// tries to open it again from time to time.
/// </summary>
internal sealed class SoundCard : IDisposable
{
    private const float SilentSeconds = 2;
    private const float FirstRetrySeconds = 5;

    private readonly ISoundDevice device;
    private readonly SoundMixer mixer;
    private Task<bool> start;
    private int lastFills;
    private float silence;
    private float retrySeconds = FirstRetrySeconds;
    private bool isAbsenceLogged;

    public SoundCard(ISoundDevice device, SoundMixer mixer)
    {
        (this.device, this.mixer) = (device, mixer);
        start = Open();
    }

    /// <summary>Whether the device requests samples.</summary>
    public bool IsHeard { get; private set; }

    public void Dispose() => device.Dispose();

    /// <summary>Called every frame.</summary>
    public void Watch(float delta)
    {
        if (mixer.Failure is { } failure)
        {
            mixer.Failure = null;
            Logger.LogError(nameof(SoundMixer), failure);
        }

        Listen(delta);

        if (IsHeard || !start.IsCompleted)
            return;

        if (!isAbsenceLogged && start is { IsCompletedSuccessfully: true, Result: false })
        {
            isAbsenceLogged = true;
            Logger.Log("[Sound] There is no sound card; the game is silent.");
        }

        if (silence < retrySeconds)
            return;

        // Some machines never have a sound card, and each attempt takes time.
        retrySeconds *= 2;
        silence = 0;
        start = Open();
    }

    private void Listen(float delta)
    {
        int fills = mixer.Fills;
        bool isAsking = fills != lastFills;
        lastFills = fills;
        silence = isAsking ? 0 : silence + delta;

        if (isAsking)
        {
            IsHeard = true;
            retrySeconds = FirstRetrySeconds;
        }
        else if (IsHeard && silence > SilentSeconds)
        {
            Logger.LogWarning("[Sound] The sound card has fallen silent; it is asked for again.");
            IsHeard = false;
        }
    }

    private Task<bool> Open() => Task.Run(() =>
    {
        if (!device.Start(mixer.Fill))
            return false;

        SoundLibrary.Shared.Prepare();
        return true;
    });
}
