using System.Net.NetworkInformation;
using NetworkPing = System.Net.NetworkInformation.Ping;

namespace Game.Online;

/// <param name="TimeMilliseconds">-1 without an answer.</param>
public readonly record struct PingResult(bool IsSuccess, int TimeMilliseconds)
{
    public static readonly PingResult None = new(false, -1);
}

public interface IPing
{
    /// <summary>Asks an address for an answer. The time-out counts in real time.</summary>
    Task<PingResult> SendAsync(string address, float timeoutSeconds);
}

/// <summary>Asks over the network.</summary>
public sealed class Ping : IPing
{
    public async Task<PingResult> SendAsync(string address, float timeoutSeconds)
    {
        if (!NetworkInterface.GetIsNetworkAvailable())
            return PingResult.None;

        using NetworkPing ping = new();

        try
        {
            PingReply reply = await ping.SendPingAsync(address, TimeSpan.FromSeconds(timeoutSeconds));
            return reply.Status == IPStatus.Success ? new PingResult(true, (int)reply.RoundtripTime) : PingResult.None;
        }
        catch (PingException)
        {
            // There is no route to the address or its name is unknown, as on a machine whose only network is a virtual one.
            return PingResult.None;
        }
    }
}
