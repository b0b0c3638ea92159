/*
 * Tests the network clock against a real UDP server on the local machine, and the date helpers
 * with fixed values. The server runs on its own thread and hands out prepared answers, while the
 * test runs the Host's frames until NtpDateTime has synchronised. Frames pass faster than real
 * time, so the waiting loop also has to sleep.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using Game.Online;

namespace Game.Tests;

public sealed class NetworkTimeTests
{
    /// <summary>
    /// The half second matters: TimeAnswer encodes it separately, as the fraction 0x80000000.
    /// </summary>
    private static readonly DateTime ServerTime = new(2026, 3, 4, 5, 6, 7, 500, DateTimeKind.Utc);

    [Theory]
    [InlineData("127.0.0.1")]
    [InlineData("::1")]
    public void The_time_server_is_polled_until_it_returns_a_valid_time(string address)
    {
        using Host host = new();
        using UdpClient server = new(new IPEndPoint(IPAddress.Parse(address), 0));
        // Port 0 lets the system choose a free port, which is read back here for the clock's
        // settings.
        int port = ((IPEndPoint)server.Client.LocalEndPoint!).Port;
        // The first answer carries no time and the second is too short, so the clock must reject
        // both and ask a third time. A background thread cannot keep the process alive while it
        // blocks in Receive.
        Thread answering = new(() => Answer(server, new byte[48], new byte[3], TimeAnswer())) { IsBackground = true };
        answering.Start();

        NtpDateTime clock = new(new TimeSettings { NtpServer = address, Port = port }, new SimulatedFailures(host.Storage), new Online());
        // Until it has synchronised, the clock returns the local time.
        Assert.Equal(UtcClock.Now, clock.NowUtc);
        Assert.True(host.RunUntil(() => clock.IsSynchronized || Rest(), atMost: 600));

        // The ten minutes match the 600 seconds that the wait above may take.
        Assert.InRange(clock.NowUtc, ServerTime, ServerTime.AddMinutes(10));
    }

    [Fact]
    public void No_server_is_contacted_unless_the_settings_name_one()
    {
        using Host host = new();
        // The checker reports a connection, so only the missing server name can keep the clock
        // unsynchronised.
        NtpDateTime clock = new(new TimeSettings(), new SimulatedFailures(host.Storage), new Online());
        host.Run(10);
        Assert.False(clock.IsSynchronized);
    }

    [Fact]
    public void Dates_are_counted_in_whole_units()
    {
        DateTime day = new(2024, 2, 28, 13, 5, 9, DateTimeKind.Utc);
        // Fractions are cut towards zero: -1.5 becomes -1, where rounding down would give -2.
        Assert.Equal((0, -1), (DateTime.UnixEpoch.AddSeconds(0.9).ToUnixTime(), DateTime.UnixEpoch.AddSeconds(-1.5).ToUnixTime()));
        // Elapsed time counts, not calendar dates: 36.5 hours later is 1 March 01:35, two dates on
        // because of the leap day, yet one whole day.
        Assert.Equal((1, 36), (day.AddHours(36.5).TotalDaysForTime(day), day.AddHours(36.5).TotalHoursForTime(day)));
        Assert.Equal((1, 90, 90_500), (day.AddSeconds(90.5).TotalMinutesForTime(day), day.AddSeconds(90.5).TotalSecondsForTime(day), day.AddSeconds(90.5).TotalMillisecondsForTime(day)));
        Assert.Equal(("2024/02/28 13:05:09", "13:05"), (day.ToPattern(), day.ToShortTimePattern()));
        Assert.Equal(("2024/02/28", "13:05:09"), (day.ToShortDatePattern(), day.ToLongTimePattern()));
        Assert.Equal((day.Date, day.Date.AddDays(1).AddTicks(-1)), (day.StartOfDay(), day.EndOfDay()));
        Assert.Equal(day, DateTimeExtensions.FromUnixTime(day.ToUnixTime()));
        // The week starts with Monday as 0, unlike DayOfWeek, where Sunday is 0.
        Assert.Equal((6, 0), (DateTimeExtensions.TryGetDayOfWeek(DayOfWeek.Sunday), DateTimeExtensions.TryGetDayOfWeek(DayOfWeek.Monday)));
    }

    /// <summary>Sleeps for a moment, because the network needs real time while the frames run faster.</summary>
    private static bool Rest()
    {
        Thread.Sleep(1);
        return false;
    }

    /// <summary>Repeats the last answer, because on a busy machine it may come after the clock's timeout.</summary>
    private static void Answer(UdpClient server, params byte[][] answers)
    {
        try
        {
            // The loop has no exit of its own; disposing the server makes Receive throw, which
            // ends the thread.
            for (int asked = 0; ; asked++)
            {
                IPEndPoint? from = null;
                server.Receive(ref from);
                server.Send(answers[Math.Min(asked, answers.Length - 1)], from);
            }
        }
        catch (Exception closed) when (closed is SocketException or ObjectDisposedException)
        {
            // The test has ended.
        }
    }

    /// <summary>
    /// Builds a 48-byte NTP reply with just the transmit time set: big-endian seconds since 1900 at
    /// offset 40, then the fraction in units of 1/2^32 second. The seconds fit 32 bits only until
    /// early 2036, so ServerTime must stay below that.
    /// </summary>
    private static byte[] TimeAnswer()
    {
        byte[] answer = new byte[48];
        BinaryPrimitives.WriteUInt32BigEndian(answer.AsSpan(40), (uint)(ServerTime - new DateTime(1900, 1, 1)).TotalSeconds);
        BinaryPrimitives.WriteUInt32BigEndian(answer.AsSpan(44), 0x80000000);
        return answer;
    }

    private sealed class Online : IInternetChecker
    {
        public Task<bool> IsOnlineAsync(float timeoutSeconds) => Task.FromResult(true);
    }
}
