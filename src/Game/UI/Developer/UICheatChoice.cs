namespace Game.UI;

/// <summary>A drop-down that remembers which of its values is selected.</summary>
public sealed class UICheatChoice<T> : Stack
{
    private readonly T[] values;
    private int selected;

    /// <param name="label">The text of a value, given its position.</param>
    public UICheatChoice(IEnumerable<T> values, Func<T, int, string> label)
    {
        this.values = [.. values];
        string[] labels = [.. this.values.Select(label)];
        Add(new UIDropDown { Name = "CheatChoice", Width = CheatKit.InputWidth, Choices = () => labels, Chosen = () => selected, Choose = index => selected = index });
    }

    /// <summary>Lists the values as "0. Name".</summary>
    public UICheatChoice(IEnumerable<T> values)
        : this(values, static (value, position) => $"{position}. {value}")
    {
    }

    public T Value
    {
        get => values[selected];
        set => selected = Math.Max(Array.IndexOf(values, value), 0);
    }
}
