using Game.Core;

namespace Game.Tests;

public sealed class EventMgrTests
{
    [Fact]
    public void Queued_events_arrive_in_order_despite_a_failing_handler()
    {
        using Host host = new(new HostOptions { FailsOnError = false });
        EventMgr events = new();
        List<string> heard = [];
        Action<object?, IEventArgs?> hear = (_, e) => heard.Add(((Kill?)e)?.Name ?? "nothing");

        events.Subscribe<Kill>((_, _) => throw new InvalidOperationException());
        events.Subscribe<Kill>(hear);
        events.Subscribe<Kill>((_, e) =>
        {
            if (e is Kill { Name: "first" })
                events.Fire(null, new Kill("third"));
        });

        events.Fire(this, new Kill("first"));
        events.Fire(this, new Kill("second"));
        Assert.Empty(heard);

        events.OnUpdate();
        events.FireNow<Kill>(this);
        events.Unsubscribe<Kill>(hear);
        events.FireNow(this, new Kill("last"));
        Assert.Equal(["first", "second", "third", "nothing"], heard);
        Assert.Throws<ArgumentNullException>(() => events.Fire(this, null!));
    }

    [Fact]
    public void Handlers_that_trigger_each_other_do_not_block_the_frame()
    {
        using Host host = new();
        EventMgr events = new();
        int calls = 0;
        events.Subscribe<Kill>((_, e) =>
        {
            calls++;
            events.Fire(null, e!);
        });

        events.Fire(null, new Kill("again"));
        events.OnUpdate();

        Assert.Equal(1000, calls);
        Assert.Contains(nameof(Kill), host.Log.Lines.Single().Text);
    }

    private sealed class Kill(string name) : BaseEventArgs<Kill>
    {
        public string Name => name;
    }
}
