using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Connections;

namespace Server;

/// <summary>
/// Counts the sockets of each remote address and closes those beyond the limit as they are accepted, before TLS or a request
/// costs anything.
/// </summary>
internal sealed class Admission(Store store)
{
    private const int NetworkBytes = 8;

    private readonly Dictionary<string, int> connections = [];

    /// <summary>Players behind one router share an IPv4 address. With IPv6 they share the first half; the rest is free for each to choose.</summary>
    public static string AddressOf(IPAddress? address)
    {
        if (address is { IsIPv4MappedToIPv6: true })
            address = address.MapToIPv4();
        return address is { AddressFamily: AddressFamily.InterNetworkV6 } ? Convert.ToHexString(address.GetAddressBytes(), 0, NetworkBytes) : $"{address}";
    }

    public ConnectionDelegate Limit(ConnectionDelegate next) => async connection =>
    {
        string address = AddressOf((connection.RemoteEndPoint as IPEndPoint)?.Address);
        if (!TryAdd(address))
        {
            connection.Abort();
            return;
        }

        try
        {
            await store.Rates.Wait(ERate.Connections, address, connection.ConnectionClosed);
            await next(connection);
        }
        finally
        {
            Remove(address);
        }
    };

    private bool TryAdd(string address)
    {
        lock (connections)
        {
            int count = connections.GetValueOrDefault(address);
            if (count >= store.Limits.ConnectionsPerAddress)
                return false;
            connections[address] = count + 1;
            return true;
        }
    }

    private void Remove(string address)
    {
        lock (connections)
        {
            if (--connections[address] == 0)
                connections.Remove(address);
        }
    }
}
