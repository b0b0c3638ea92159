namespace Engine.Tests.Kernel;

public sealed class AwaitTests
{
    [Theory]
    [InlineData("answers", "7")]
    [InlineData("fails", nameof(IOException))]
    [InlineData("stays silent", nameof(TimeoutException))]
    [InlineData("is cancelled", nameof(TimeoutException))]
    [InlineData("outlives the owner", nameof(OperationCanceledException))]
    public void Awaited_task_resumes_on_the_frame_or_is_cancelled_with_its_owner(string task, string expected)
    {
        using Host host = new();
        FlowGroup owner = new();
        TaskCompletionSource<int> foreign = new();
        List<string> outcomes = [];
        owner.Run(Flow());
        host.Run(1);

        if (task == "outlives the owner")
            owner.Stop();
        Thread other = new(() => _ = task switch
        {
            "fails" => foreign.TrySetException(new IOException()),
            "is cancelled" => foreign.TrySetCanceled(),
            "stays silent" => false,
            _ => foreign.TrySetResult(7),
        });
        other.Start();
        other.Join();
        host.Run(1.1);

        Assert.Equal([expected], outcomes);

        async Task Flow()
        {
            try
            {
                outcomes.Add($"{await owner.Await(foreign.Task, atMost: 2)}");
            }
            catch (Exception error)
            {
                outcomes.Add(error.GetType().Name);
            }
        }
    }
}
