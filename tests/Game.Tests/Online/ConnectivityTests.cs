/*
 * Tests how the game decides whether it is online, with a fake IPing in place of the network.
 * AutomaticInternetCheckerService repeats the checks of an InternetChecker while the Host runs,
 * and the tests flip the fake's fields between runs to see what gets reported.
 */
using Game.Online;

namespace Game.Tests;

public sealed class ConnectivityTests
{
    [Fact]
    public void The_first_result_and_every_change_are_reported_also_during_a_pause()
    {
        using Host host = new();
        using IDisposable pause = Pause.Hold();
        // The fake answers for "second" alone, so the later true also proves that a silent first
        // address does not end the check.
        Network network = new() { IsThere = false };
        AutomaticInternetCheckerService service = new(new InternetChecker(new ConnectivitySettings { Addresses = ["first", "second"] }, network));
        List<bool> heard = [];
        service.OnConnectionStatusChange += heard.Add;

        service.OnStart();
        host.Run(6);
        Assert.Equal([false], heard);

        // A ping that throws counts as offline: it adds no report, because the state was false
        // already, and it does not stop later checks.
        network.IsBroken = true;
        host.Run(5);
        network.IsBroken = false;
        network.IsThere = true;
        host.Run(6);
        Assert.Equal([false, true], heard);

        service.OnDispose();
        network.IsThere = false;
        host.Run(20);
        Assert.Equal([false, true], heard);
    }

    [Fact]
    public void The_check_interval_can_be_changed()
    {
        using Host host = new();
        Network network = new() { IsThere = true };
        AutomaticInternetCheckerService service = new(new InternetChecker(new ConnectivitySettings { Addresses = ["second"] }, network));
        // With 60 seconds between checks, the loss goes unnoticed at second 51 and is seen by
        // second 71.
        service.SetCheckIntervalSeconds(60).SetTimeoutSeconds(1).OnStart();
        host.Run(1);
        network.IsThere = false;

        host.Run(50);
        Assert.True(service.Connected);
        host.Run(20);
        Assert.False(service.Connected);
    }

    [Fact]
    public void Without_addresses_the_game_is_online_unless_a_developer_simulates_an_outage()
    {
        using Host host = new();
        // The broken network would throw if asked, so the result cannot come from a ping.
        InternetChecker checker = new(new ConnectivitySettings(), new Network { IsBroken = true });

        Assert.True(host.WaitFor(checker.IsOnlineAsync(3)));
        InternetChecker.IsCutOff = true;
        Assert.False(host.WaitFor(checker.IsOnlineAsync(3)));
    }

    [Fact]
    public void An_address_without_a_route_does_not_answer()
    {
        using Host host = new();
        // The address lies in a reserved IPv4 range, so the result must be None, not an exception.
        Assert.Equal(PingResult.None, host.WaitFor(new Ping().SendAsync("240.0.0.1", timeoutSeconds: 0.2f)));
    }

    private sealed class Network : IPing
    {
        public bool IsThere;
        public bool IsBroken;

        /// <summary>
        /// IsBroken wins over IsThere and throws from the call itself.
        /// </summary>
        public Task<PingResult> SendAsync(string address, float timeoutSeconds) =>
            IsBroken ? throw new TaskCanceledException() : Task.FromResult(new PingResult(IsThere && address == "second", 5));
    }
}
