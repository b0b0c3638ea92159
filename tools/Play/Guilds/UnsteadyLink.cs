using GuildProtocol;

namespace Play;

/// <summary>A link whose messages from the store take time, and which can be cut as a network can.</summary>
internal sealed class UnsteadyLink : IGuildLink
{
    private readonly Queue<(double Due, ServerMessage Message)> underWay = new();
    private readonly IGuildLink inner;

    /// <param name="inner">Must answer on the calling thread.</param>
    /// <param name="arrival">When a message that leaves the store now will arrive.</param>
    public UnsteadyLink(IGuildLink inner, Func<double> arrival)
    {
        this.inner = inner;
        inner.Received += message => underWay.Enqueue((arrival(), message));
    }

    public event Action<ServerMessage>? Received;

    public bool IsClosed => inner.IsClosed;

    public Task Open() => inner.Open();

    public void Send(long number, string request)
    {
        if (!IsClosed)
            inner.Send(number, request);
    }

    /// <summary>What is under way is lost.</summary>
    public void Dispose()
    {
        if (!IsClosed)
            inner.Dispose();
        underWay.Clear();
    }

    public void Deliver(double now)
    {
        while (underWay.TryPeek(out (double Due, ServerMessage Message) next) && next.Due <= now)
            Received?.Invoke(underWay.Dequeue().Message);
    }
}
