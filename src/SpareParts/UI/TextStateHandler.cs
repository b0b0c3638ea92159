namespace Game.UI;

/// <summary>Changes the colour of a text by state.</summary>
public sealed class TextStateHandler : StateHandler
{
    public required Color LockColor { get; init; }

    public required Color UnlockColor { get; init; }

    public required Color CurrentColor { get; init; }

    private Label Label => field ??= Get<Label>();

    public override void SetState(StatusState state) => SetColor(state switch
    {
        StatusState.Lock => LockColor,
        StatusState.Current => CurrentColor,
        _ => UnlockColor,
    });

    public override void SetColor(Color color) => Label.Tint = color;

    public override Color GetColor() => Label.Tint;

    public void SetText(string text) => Label.Text = () => text;
}
