namespace Game.UI;

/// <summary>
/// Plays several transitions together, regardless of their <see cref="ETweenRun"/>. Deactivating it ends the wait
/// for them.
/// </summary>
public class UITweenRunner : Component
{
    public IReadOnlyList<UITweenBase> Transitions { get; init; } = [];

    public void Init()
    {
        foreach (UITweenBase transition in Transitions)
            transition.Init();
    }

    public Task Show() => PlayAll(static transition => transition.Show());

    public Task Close() => PlayAll(static transition => transition.Hide());

    /// <summary>Starts to hide all transitions without waiting.</summary>
    public virtual void Stop() => Run(Close());

    private async Task PlayAll(Func<UITweenBase, Task> play)
    {
        Task all = Task.WhenAll(Transitions.Select(play));
        await Until(() => all.IsCompleted);
        await all;
    }
}
