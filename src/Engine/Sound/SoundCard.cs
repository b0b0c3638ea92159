namespace Engine;

/// <summary>
/// Keeps a sound device running. It may be missing or unplugged at any time: the game then continues silently, and tries to open it
/// again less and less often. If there never was one, it gives up after a few attempts and waits until the system reports a new device.
/// </summary>
internal sealed class SoundCard : IDisposable
{
    private const float SilentSeconds = 2;
    private const float FirstRetrySeconds = 5;

    /// <summary>Some machines never have a sound card, and each attempt takes time and makes system libraries print errors.</summary>
    private const int MaxAttempts = 3;

    /// <summary>A device that has worked for so long is opened again at once after it is lost.</summary>
    private const float SteadySeconds = 10;

    /// <summary>After an attempt, the system reports all devices that it has found, as if they were new.</summary>
    private const float ReportSeconds = 1;

    private readonly ISoundDevice device;
    private readonly SoundMixer mixer;
    private Task<bool> start;
    private int attempts = 1;
    private float sinceStart;
    private int lastFills;
    private float silence;
    private bool isLost;
    private bool wasHeard;
    private bool isAbsenceLogged;

    public SoundCard(ISoundDevice device, SoundMixer mixer)
    {
        (this.device, this.mixer) = (device, mixer);
        start = Open();
    }

    /// <summary>Whether the device requests samples.</summary>
    public bool IsHeard { get; private set; }

    public void Dispose() => device.Dispose();

    /// <summary>Called when the system reports a new device.</summary>
    public void NoteDevice()
    {
        if (!IsHeard && sinceStart > ReportSeconds)
            attempts = 0;
    }

    /// <summary>Called when the system reports that a device is gone. It may go on requesting samples that nobody hears.</summary>
    public void NoteLoss() => isLost = true;

    /// <summary>Called every frame.</summary>
    public void Watch(float delta)
    {
        if (mixer.Failure is { } failure)
        {
            mixer.Failure = null;
            Logger.LogError(nameof(SoundMixer), failure);
        }

        // What a lost device still requests meanwhile does not count.
        if (!start.IsCompleted)
        {
            lastFills = mixer.Fills;
            return;
        }

        sinceStart += delta;
        Listen(delta);

        if (IsHeard)
        {
            if (sinceStart > SteadySeconds)
                attempts = 0;

            return;
        }

        if (!isAbsenceLogged && start is { IsCompletedSuccessfully: true, Result: false })
        {
            isAbsenceLogged = true;
            Logger.Log("[Sound] There is no sound card; the game is silent.");
        }

        // Nothing reports that a sound server is back, so a device that has worked is tried for as long as the game runs.
        if ((attempts == MaxAttempts && !wasHeard) || (attempts > 0 && sinceStart < FirstRetrySeconds * (1 << (attempts - 1))))
            return;

        attempts++;
        (sinceStart, silence, isLost) = (0, 0, false);
        start = Open();
    }

    private void Listen(float delta)
    {
        int fills = mixer.Fills;
        bool isAsking = fills != lastFills && !isLost;
        lastFills = fills;
        silence = isAsking ? 0 : silence + delta;

        if (isAsking)
        {
            IsHeard = wasHeard = true;
        }
        else if (IsHeard && (isLost || silence > SilentSeconds))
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
