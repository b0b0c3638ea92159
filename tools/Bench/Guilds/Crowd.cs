/*
 * Puts load on guild servers through many connected clients and measures throughput and delay.
 * Gather connects the players, fills the guilds and makes each member listen; Send and Delay then
 * work on the resulting Halls. Send keeps each sender busy with one request after another, whereas
 * Delay starts donations at a fixed rate without waiting for earlier ones. A Hall ties the two
 * ends of a donation together: TimeDonation sends it and Hear counts the members it has reached.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using GuildProtocol;
using GuildTools;

namespace Bench.Guilds;

/// <summary>Connected players in full guilds, spread over the servers, who all listen to their guild.</summary>
internal sealed class Crowd : IDisposable
{
    private static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(2);
    private static readonly TimeSpan Duration = TimeSpan.FromSeconds(4);

    private Crowd(Hall[] halls) => Halls = halls;

    public Hall[] Halls { get; }

    public static async Task<Crowd> Gather(int players, params ServerProcess[] servers) => new(await Task.WhenAll(
        Enumerable.Range(0, players).Chunk(Guild.MaxMembers).Select(async numbers =>
        {
            List<RawClient> members = [];
            // Members of one guild land on different servers: with three servers, p0, p1 and p2 go
            // to one each and p3 to the first again. An event must then cross servers to reach the
            // whole guild.
            foreach (int number in numbers)
                members.Add(await servers[number % servers.Length].Join($"p{number}"));

            Hall hall = new(await members[0].Found($"Guild of {members[0].Id}"), members);
            foreach (RawClient member in members.Skip(1))
                await member.Do(new AddMember(member.Id, hall.Id));
            await Task.WhenAll(members.Select(member => member.Watch(ENode.Guild, hall.Id, hall.Hear)));
            return hall;
        })));

    /// <summary>Some players, or all, each send the next request as soon as the last is answered.</summary>
    public async Task<Throughput> Send(Func<Hall, Request> request, int senders = int.MaxValue)
    {
        ConcurrentBag<double> times = [];
        using CancellationTokenSource stop = new();
        bool isMeasured = false;
        // Goes seat by seat through all halls, so a few senders are spread over the guilds: 6
        // senders in 4 halls are the four first members and two second ones.
        IEnumerable<(Hall, RawClient)> chosen = Enumerable.Range(0, Guild.MaxMembers)
            .SelectMany(seat => Halls.Where(hall => seat < hall.Members.Count).Select(hall => (hall, hall.Members[seat])))
            .Take(senders);
        Task[] sending = [.. chosen.Select(async sender =>
        {
            (Hall hall, RawClient member) = sender;
            while (!stop.IsCancellationRequested)
            {
                long sent = Stopwatch.GetTimestamp();
                await member.Do(request(hall));
                // Decided when the answer arrives, so a request sent during the warm-up counts if
                // it is answered in the measured time.
                if (Volatile.Read(ref isMeasured))
                    times.Add(Stopwatch.GetElapsedTime(sent).TotalMilliseconds);
            }
        })];

        await Task.Delay(WarmUp);
        Volatile.Write(ref isMeasured, true);
        long start = Stopwatch.GetTimestamp();
        await Task.Delay(Duration);
        Volatile.Write(ref isMeasured, false);
        double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        // Ends the loops only after their current request, and the tasks are awaited before the
        // times are sorted, so nothing is added any more.
        stop.Cancel();
        await Task.WhenAll(sending);
        double[] sorted = [.. times.Order()];
        // The indexes need at least one answer; with 1000 times they are 500 and 990.
        return new Throughput(sorted.Length / seconds, sorted[sorted.Length / 2], sorted[sorted.Length * 99 / 100]);
    }

    /// <summary>The 99th percentile, in milliseconds, from sending a donation until the guild's last member has heard of it.</summary>
    public async Task<double> Delay(int commandsPerSecond)
    {
        await Task.Delay(TimeSpan.FromSeconds(1));
        List<Task<double>> delays = [];
        long start = Stopwatch.GetTimestamp();
        for (int sent = 0; sent < commandsPerSecond * Duration.TotalSeconds; sent++)
        {
            // Holds the rate even when answers are slow: at 50 per second, donation 100 starts no
            // earlier than after 2 s, and 200 are sent in all.
            while (Stopwatch.GetElapsedTime(start).TotalSeconds * commandsPerSecond < sent)
                Thread.Sleep(1);
            delays.Add(Halls[sent % Halls.Length].TimeDonation());
        }

        return (await Task.WhenAll(delays)).Order().ElementAt(delays.Count * 99 / 100);
    }

    public void Dispose() => Array.ForEach(Halls, static hall => hall.Members.ForEach(static member => member.Dispose()));

    /// <param name="Median">The time, in milliseconds, within which half of the requests are answered.</param>
    /// <param name="Slow">The time within which 99 of 100 are answered.</param>
    public sealed record Throughput(double PerSecond, double Median, double Slow);

    public sealed class Hall(string id, List<RawClient> members)
    {
        private readonly SemaphoreSlim timing = new(1);
        private CountdownEvent? unheard;
        private TaskCompletionSource? allHeard;

        public string Id => id;

        public List<RawClient> Members => members;

        /// <summary>One at a time in each guild, so that every event belongs to it; waiting for the turn counts too.</summary>
        public async Task<double> TimeDonation()
        {
            long start = Stopwatch.GetTimestamp();
            await timing.WaitAsync();
            // Must be set before unheard, because Hear looks at unheard first and then relies on
            // this one. The option keeps the waiting code from running inside the listener's call.
            allHeard = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
            // One signal is expected from each member, the donor included.
            unheard = new CountdownEvent(members.Count);
            await Task.WhenAll(members[0].Do(new Donate(1)), allHeard.Task);
            // From here on Hear ignores events, since a signal beyond zero would throw.
            unheard = null;
            timing.Release();
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        public void Hear(string? guild)
        {
            // Signal returns true just for the call that reaches zero, so the result is set once
            // even if members hear at the same moment.
            if (unheard?.Signal() == true)
                allHeard!.SetResult();
        }
    }
}
