using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;

namespace Game.Online;

/// <summary>A single SNTP request to a time server.</summary>
internal static class NtpRequest
{
    private const int Length = 48;

    /// <summary>SNTP version 3, client mode.</summary>
    private const byte RequestHeader = 0x1B;

    /// <summary>The offsets of the server's transmit time: whole seconds, then the fraction of a second.</summary>
    private const int SecondsAt = 40;
    private const int FractionAt = 44;

    private static readonly TimeSpan Timeout = TimeSpan.FromSeconds(3);
    private static readonly DateTime Epoch = new(1900, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>An earlier time cannot be right.</summary>
    private static readonly DateTime Earliest = new(2025, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <exception cref="IOException">The server did not answer, or not with a valid time.</exception>
    public static async Task<DateTime> Send(string server, int port)
    {
        using CancellationTokenSource end = new(Timeout);
        try
        {
            return await Ask(server, port, end.Token);
        }
        catch (OperationCanceledException)
        {
            throw new IOException($"{server} does not answer.");
        }
    }

    private static async Task<DateTime> Ask(string server, int port, CancellationToken end)
    {
        IPAddress[] addresses = await Dns.GetHostAddressesAsync(server, end);
        if (addresses.Length == 0)
            throw new IOException($"{server} has no address.");

        using Socket socket = new(addresses[0].AddressFamily, SocketType.Dgram, ProtocolType.Udp);
        await socket.ConnectAsync(addresses[0], port, end);

        byte[] message = new byte[Length];
        message[0] = RequestHeader;
        await socket.SendAsync(message, end);
        int received = await socket.ReceiveAsync(message, end);
        return Read(message.AsSpan(0, received));
    }

    private static DateTime Read(ReadOnlySpan<byte> answer)
    {
        if (answer.Length < Length)
            throw new IOException($"The answer has {answer.Length} bytes.");

        ulong seconds = BinaryPrimitives.ReadUInt32BigEndian(answer[SecondsAt..]);
        ulong fraction = BinaryPrimitives.ReadUInt32BigEndian(answer[FractionAt..]);
        DateTime time = Epoch.AddMilliseconds(seconds * 1000 + (fraction * 1000 >> 32));
        return time >= Earliest ? time : throw new IOException($"The answer is {time:u}.");
    }
}
