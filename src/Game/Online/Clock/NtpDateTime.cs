using System.Net.Sockets;

namespace Game.Online;

/// <summary>The time of an SNTP server. Until the server has answered, it is the time of the game's own clock.</summary>
public sealed class NtpDateTime : Owner, IDateTime
{
    private const float SecondsBetweenTries = 3;

    private readonly TimeSettings settings;
    private readonly SimulatedFailures failures;
    private readonly IInternetChecker network;
    private TimeSpan aheadOfGame;

    public NtpDateTime(TimeSettings settings, SimulatedFailures failures, IInternetChecker network)
    {
        (this.settings, this.failures, this.network) = (settings, failures, network);
        if (settings.NtpServer != "")
            Run(Synchronize());
    }

    public override TimeKind Time => TimeKind.Real;

    public bool IsSynchronized { get; private set; }

    /// <summary>Advances with the game's own clock, which also counts long frames and the time in which the machine sleeps.</summary>
    public DateTime NowUtc => UtcClock.Now + aheadOfGame;

    public DateTime Now => NowUtc.ToLocalTime();

    private async Task Synchronize()
    {
        while (!IsSynchronized)
        {
            await Wait(SecondsBetweenTries);
            try
            {
                if (!await network.IsOnlineAsync(SecondsBetweenTries))
                    continue;
                if (!await failures.Request(EService.Time))
                    throw new IOException("The answer makes no sense.");

                Take(await NtpRequest.Send(settings.NtpServer, settings.Port));
            }
            catch (Exception error) when (error is SocketException or IOException)
            {
                Logger.LogWarningOnce($"[NtpDateTime] NTP sync failed. {error.Message}");
            }
        }
    }

    private void Take(DateTime time)
    {
        (aheadOfGame, IsSynchronized) = (time - UtcClock.Now, true);
        Logger.Log($"[NtpDateTime] Date is synchronized: {time:u}");
        Logger.Log($"[Utc Now] Date is synchronized: {NowUtc:u}");
        Logger.Log($"[Now] Date is synchronized: {Now:s}");
    }
}
