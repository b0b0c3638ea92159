using Game.Core;

namespace Game.Online;

/// <summary>Provides the network time.</summary>
public sealed class TimeSynchronize(TimeSettings settings, SimulatedFailures failures, IInternetChecker network) : Service, IDateTime
{
    private IDateTime m_Time = null!;

    public DateTime Now => m_Time.Now;

    public DateTime NowUtc => m_Time.NowUtc;

    public override void OnInit() => m_Time = new NtpDateTime(settings, failures, network);
}
