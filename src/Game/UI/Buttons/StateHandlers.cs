using System.Numerics;

namespace Game.UI;

/// <summary>Gives its widget one look for each state.</summary>
public abstract class StateHandler : Component
{
    public enum StatusState
    {
        Lock,
        Unlock,
        Current,
        Special,
    }

    public abstract void SetState(StatusState state);

    public virtual void SetColor(Color color)
    {
    }

    public virtual Color GetColor() => Color.White;
}

/// <summary>A picture and a colour for each state; an empty list changes nothing.</summary>
public sealed class ImageStateHandler : StateHandler
{
    public IReadOnlyList<string> Sprites { get; init; } = [];

    public IReadOnlyList<Color> Colors { get; init; } = [];

    /// <summary>Passes each state on to all handlers below.</summary>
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

    /// <summary>Shows a picture in its own size.</summary>
    public void SetSprite(string name)
    {
        Sprite sprite = Engine.Sprites.Get(name);
        Image.Show(sprite);
        Image.Size = sprite.BoxSize;
    }

    public Image GetImage() => Image;
}

/// <summary>A colour of a text for each state.</summary>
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
