using Game.Core;

namespace Game.UI;

/// <summary>
/// Esc. The newest handler whose owner still lives gets it and is forgotten once it has taken it; without handlers the
/// foremost panel gets it.
/// </summary>
public sealed class BackButton
{
    private readonly List<(Behaviour Key, Func<bool> Callback)> list = [];

    public static BackButton Instance => Host.Current.GetOrAdd<BackButton>();

    public bool IsDisable { get; set; }

    /// <summary>Asked before each press that a handler would get.</summary>
    public Func<bool>? CanClick { private get; set; }

    /// <summary>A handler has taken a press.</summary>
    public event Action? OnClick;

    public int Count => list.Count;

    /// <summary>The owners, oldest first.</summary>
    public Behaviour[] Keys => [.. list.Select(static entry => entry.Key)];

    public void Add(Behaviour key, IBackButtonClickable clickable) => Add(key, clickable.BackClick);

    public void Add(Behaviour key, Action callback) => Add(key, () =>
    {
        callback();
        return true;
    });

    public void Add(Behaviour key, Func<bool> callback) => list.Add((key, callback));

    /// <summary>Forgets the oldest handler of an owner.</summary>
    public void Remove(Behaviour key)
    {
        int index = list.FindIndex(entry => entry.Key == key);
        if (index >= 0)
            list.RemoveAt(index);
    }

    public void Clear() => list.Clear();

    public override string ToString() => string.Concat(list.Select(static entry => $"{(entry.Key is Component part ? part.Object : entry.Key as SceneObject)?.Name},"));

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        list.RemoveAll(static entry => !entry.Key.IsAlive);
        if (Input.WasPressed(Key.Escape))
            Press();
    }

    public void Press()
    {
        // The waiting overlay keeps keys from the screens behind it, as it does touches.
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

        // The handler may have added others, or removed itself.
        list.Remove(entry);
        Listeners.Call(OnClick);
    }
}
