using System.IO.Pipelines;
using System.Net;
using Microsoft.AspNetCore.Connections;

namespace Server;

/// <summary>
/// Counts the sockets of each remote address and what arrives through them, before TLS or a request costs anything. It closes
/// the sockets beyond the limit as they are accepted.
/// </summary>
internal sealed class Admission(Store store)
{
    private readonly Dictionary<string, RemoteAddress> addresses = [];

    public ConnectionDelegate Limit(ConnectionDelegate next) => async connection =>
    {
        string name = RemoteAddress.NameOf((connection.RemoteEndPoint as IPEndPoint)?.Address);
        if (TryAdd(name) is not { } address)
        {
            connection.Abort();
            return;
        }

        try
        {
            await store.Rates.Wait(ERate.Connections, name, connection.ConnectionClosed);
            connection.Features.Set(address);
            connection.Transport = new LimitedTransport(connection.Transport, count => store.Rates.Wait(ERate.Requests, name, connection.ConnectionClosed, count));
            await next(connection);
        }
        finally
        {
            Remove(address);
        }
    };

    private RemoteAddress? TryAdd(string name)
    {
        lock (addresses)
        {
            if (!addresses.TryGetValue(name, out RemoteAddress? address))
                addresses.Add(name, address = new RemoteAddress(name, store.Limits));
            if (address.Connections == store.Limits.ConnectionsPerAddress)
                return null;

            address.Connections++;
            return address;
        }
    }

    private void Remove(RemoteAddress address)
    {
        lock (addresses)
        {
            if (--address.Connections == 0)
                addresses.Remove(address.Name);
        }
    }
}
