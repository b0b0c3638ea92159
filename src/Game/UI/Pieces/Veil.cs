namespace Game.UI;

/// <summary>Darkens what lies behind a pop-up, keeps touches from it, and may close the pop-up when it is touched.</summary>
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
