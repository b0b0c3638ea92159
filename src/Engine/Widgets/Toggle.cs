namespace Engine;

/// <summary>A switch. What it shows is asked for, so it never differs from what it switches.</summary>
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
