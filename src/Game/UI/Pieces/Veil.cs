namespace Game.UI;

/// <summary>Darkens the screen behind a pop-up and blocks its touches. A touch may close the pop-up.</summary>
public sealed class Veil : Fill, IPointerListener
{
    public Veil(float? opacity = null) : base(opacity is { } alpha ? Kit.Veil.WithAlpha(alpha) : Kit.Veil) => Add(new UITweenFadeMove());

    public bool Closes { get; set; }

    void IPointerListener.OnPointerClick(Press press)
    {
        if (Closes)
            FindAbove<Panel>()?.Close();
    }
}
