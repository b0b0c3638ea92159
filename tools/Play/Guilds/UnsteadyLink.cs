using GuildProtocol;

namespace Play;

/// <summary>A link on which requests and answers take time, and which can be cut as a network can.</summary>
internal sealed class UnsteadyLink : IGuildLink
{
    private readonly Queue<(double Due, long Number, string Request)> requests = new();
    private readonly Queue<(double Due, ServerMessage Message)> answers = new();
    private readonly IGuildLink inner;
    private readonly Func<double> arrival;

    /// <param name="inner">Must answer on the calling thread.</param>
    /// <param name="arrival">When what is sent now arrives at the other end.</param>
    public UnsteadyLink(IGuildLink inner, Func<double> arrival)
    {
        (this.inner, this.arrival) = (inner, arrival);
        inner.Received += message => answers.Enqueue((arrival(), message));
    }

    public event Action<ServerMessage>? Received;

    public bool IsClosed => inner.IsClosed;

    public string ServerName => inner.ServerName;

    /// <summary>If set, the server refuses the connection with this text.</summary>
    public string? Refusal { get; init; }

    public Task Open() => Refusal == null ? inner.Open() : Task.FromException(new GuildRefusedException(Refusal));

    public void Send(long number, string request)
    {
        if (!IsClosed)
            requests.Enqueue((arrival(), number, request));
    }

    /// <summary>What is under way is lost.</summary>
    public void Dispose()
    {
        if (!IsClosed)
            inner.Dispose();
        requests.Clear();
        answers.Clear();
    }

    public void Deliver(double now)
    {
        while (requests.TryPeek(out (double Due, long Number, string Request) next) && next.Due <= now)
        {
            requests.Dequeue();
            inner.Send(next.Number, next.Request);
        }

        while (answers.TryPeek(out (double Due, ServerMessage Message) next) && next.Due <= now)
            Received?.Invoke(answers.Dequeue().Message);
    }
}
