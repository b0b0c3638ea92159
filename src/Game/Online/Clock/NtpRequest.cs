using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;

namespace Game.Online;

/// <summary>Asks a server for the time over the network, once.</summary>
internal static class NtpRequest
{
    private const int Length = 48;

    /// <summary>Version 3, from a client.</summary>
    private const byte Greeting = 0x1B;

    /// <summary>Where the moment of sending stands: whole seconds, then the share of one.</summary>
    private const int SecondsAt = 40;
    private const int ShareAt = 44;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(3);
    private static readonly DateTime Start = new(1900, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>An answer from before the game existed is none.</summary>
    private static readonly DateTime Earliest = new(2025, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <exception cref="IOException">The server said something else than the time.</exception>
    public static async Task<DateTime> Send(string server, int port)
    {
        using CancellationTokenSource end = new(Patience);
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
        message[0] = Greeting;
        await socket.SendAsync(message, end);
        int received = await socket.ReceiveAsync(message, end);
        return Read(message.AsSpan(0, received));
    }

    private static DateTime Read(ReadOnlySpan<byte> answer)
    {
        if (answer.Length < Length)
            throw new IOException($"The answer has {answer.Length} bytes.");

        ulong seconds = BinaryPrimitives.ReadUInt32BigEndian(answer[SecondsAt..]);
        ulong share = BinaryPrimitives.ReadUInt32BigEndian(answer[ShareAt..]);
        DateTime time = Start.AddMilliseconds(seconds * 1000 + (share * 1000 >> 32));
        return time >= Earliest ? time : throw new IOException($"The answer is {time:u}.");
    }
}
