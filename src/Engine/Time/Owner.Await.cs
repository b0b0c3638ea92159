namespace Engine;

public abstract partial class Owner
{
    /// <summary>
    /// Awaits a task that this owner does not control, such as a network request. The flow continues on the frame and ends
    /// with the owner, like every other wait. The task itself is not cancelled; a late result is ignored.
    /// </summary>
    /// <param name="task">Its exception is thrown here.</param>
    /// <param name="atMost">The time limit, in seconds of the owner's clock.</param>
    /// <exception cref="TimeoutException">The task did not complete in time, or its provider cancelled it.</exception>
    public async Task Await(Task task, float atMost)
    {
        if (!task.IsCompleted || Life.IsOver)
            await Until(() => task.IsCompleted, atMost);

        // For flows, a cancellation means that the owner has ended, so a cancellation of the task is converted.
        if (!task.IsCompleted || task.IsCanceled)
            throw new TimeoutException($"No answer within {atMost:0.#} s.");

        await task;
    }

    /// <inheritdoc cref="Await(Task, float)"/>
    public async Task<T> Await<T>(Task<T> task, float atMost)
    {
        await Await((Task)task, atMost);
        return await task;
    }
}
