using System.Buffers;
using System.IO.Pipelines;

namespace Server;

/// <summary>Reads a socket no faster than its address may send, whatever arrives: much of it never becomes a request.</summary>
/// <param name="wait">Completes when the address may send so many kilobytes.</param>
internal sealed class LimitedTransport(IDuplexPipe socket, Func<int, Task> wait) : PipeReader, IDuplexPipe
{
    private const int Kilobyte = 1024;

    private ReadOnlySequence<byte> buffer;
    private long uncounted;

    public PipeReader Input => this;

    public PipeWriter Output => socket.Output;

    public override async ValueTask<ReadResult> ReadAsync(CancellationToken cancellationToken = default)
    {
        (long kilobytes, uncounted) = Math.DivRem(uncounted, Kilobyte);

        // A closed connection needs no wait; the socket reports how it ended.
        if (kilobytes > 0)
            await wait((int)kilobytes).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        return Keep(await socket.Input.ReadAsync(cancellationToken));
    }

    /// <summary>Fails when the address has to wait, so that the caller waits in <see cref="ReadAsync"/>.</summary>
    public override bool TryRead(out ReadResult result)
    {
        result = default;
        if (uncounted >= Kilobyte || !socket.Input.TryRead(out ReadResult read))
            return false;

        result = Keep(read);
        return true;
    }

    public override void AdvanceTo(SequencePosition consumed) => AdvanceTo(consumed, consumed);

    public override void AdvanceTo(SequencePosition consumed, SequencePosition examined)
    {
        uncounted += buffer.Slice(0, consumed).Length;
        buffer = default;
        socket.Input.AdvanceTo(consumed, examined);
    }

    public override void CancelPendingRead() => socket.Input.CancelPendingRead();

    public override void Complete(Exception? exception = null) => socket.Input.Complete(exception);

    private ReadResult Keep(ReadResult result)
    {
        buffer = result.Buffer;
        return result;
    }
}
