namespace Engine;

/// <summary>A switch. It reads its state from a function, so it always matches the actual value.</summary>
public class Toggle : Button
{
    public required Func<bool> IsOn { get; init; }

    public required Action<bool> Switched { get; init; }

    protected override void OnClicked()
    {
        Switched(!IsOn());
        base.OnClicked();
    }
}
