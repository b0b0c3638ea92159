namespace Game.UI;

/// <summary>Changes the picture and colour of a widget by state. An empty list changes nothing.</summary>
public sealed class ImageStateHandler : StateHandler
{
    public IReadOnlyList<string> Sprites { get; init; } = [];

    public IReadOnlyList<Color> Colors { get; init; } = [];

    /// <summary>Whether handlers on child widgets also receive each state.</summary>
    public bool WithChildren { get; init; }

    public StatusState CurrentState { get; private set; }

    private Image Image => field ??= Get<Image>();

    public override void SetState(StatusState state)
    {
        CurrentState = state;
        if (Sprites.Count > 0)
            Image.Show(Engine.Sprites.Get(Sprites[(int)state]));
        if (Colors.Count > 0)
            SetColor(Colors[(int)state]);
        if (!WithChildren)
            return;

        foreach (StateHandler handler in Object.FindAllBelow<StateHandler>())
        {
            if (handler != this)
                handler.SetState(state);
        }
    }

    public override void SetColor(Color color) => Image.Tint = color;

    public override Color GetColor() => Image.Tint;

    /// <summary>Shows a picture in its original size.</summary>
    public void SetSprite(Sprite sprite)
    {
        Image.Show(sprite);
        Image.Size = sprite.BoxSize;
    }

    public Image GetImage() => Image;
}
