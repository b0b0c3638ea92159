using Game.Core;

namespace Game.UI;

/// <summary>
/// Handles Esc. The newest handler whose owner is alive receives the press, and is removed once it has handled it.
/// Without handlers, the top panel receives it.
/// </summary>
public sealed class BackButton
{
    private readonly List<(Behaviour Key, Func<bool> Callback)> list = [];

    public static BackButton Instance => Host.Current.GetOrAdd<BackButton>();

    public bool IsDisable { get; set; }

    /// <summary>Asked before a press is passed to a handler.</summary>
    public Func<bool>? CanClick { private get; set; }

    /// <summary>Raised when a handler has handled a press.</summary>
    public event Action? OnClick;

    public int Count => list.Count;

    /// <summary>The owners of the handlers, oldest first.</summary>
    public Behaviour[] Keys => [.. list.Select(static entry => entry.Key)];

    public void Add(Behaviour key, IBackButtonClickable clickable) => Add(key, clickable.BackClick);

    public void Add(Behaviour key, Action callback) => Add(key, () =>
    {
        callback();
        return true;
    });

    public void Add(Behaviour key, Func<bool> callback) => list.Add((key, callback));

    /// <summary>Removes the oldest handler of an owner.</summary>
    public void Remove(Behaviour key)
    {
        int index = list.FindIndex(entry => entry.Key == key);
        if (index >= 0)
            list.RemoveAt(index);
    }

    public void Clear() => list.Clear();

    public override string ToString() => string.Concat(list.Select(static entry => $"{(entry.Key is Component part ? part.Object : entry.Key as SceneObject)?.Name},"));

    /// <summary>Called every frame.</summary>
    public void Update()
    {
        list.RemoveAll(static entry => !entry.Key.IsAlive);
        if (Input.WasPressed(Key.Escape))
            Press();
    }

    public void Press()
    {
        // The waiting overlay blocks keys for the screens below, like touches.
        if (IsDisable || (WaitingPanel.IsShown && !WaitingPanel.IsCovered))
            return;

        if (list.Count == 0 || WaitingPanel.IsCovered)
        {
            if (PanelManager.Instance is { CanBack: true, Top: { IsOpen: true } top })
                top.OnBack();
            return;
        }

        if (CanClick?.Invoke() == false)
            return;

        (Behaviour Key, Func<bool> Callback) entry = list[^1];
        if (!entry.Callback())
            return;

        // The handler may have added or removed handlers.
        list.Remove(entry);
        Listeners.Call(OnClick);
    }
}
