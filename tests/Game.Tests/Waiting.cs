namespace Game.Tests;

public static class Waiting
{
    /// <summary>Lets frames pass until a task is done; what it awaits beside the frame may take some real time.</summary>
    public static T WaitFor<T>(this Host host, Task<T> task)
    {
        Assert.True(host.RunUntil(() => task.IsCompleted || task.Wait(1), 60));
        return task.Result;
    }
}
