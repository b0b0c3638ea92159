using Game.UI;

namespace Game.Guilds;

/// <summary>A value between two arrows.</summary>
internal sealed class UIGuildPicker : Row
{
    /// <param name="value">Read every frame.</param>
    /// <param name="step">Called with -1 or 1.</param>
    public UIGuildPicker(Func<Phrase> value, Action<int> step)
    {
        Spacing = 10;
        Children =
        [
            new UIArrowButton(-1, static () => true, () => step(-1)),
            new Plate(Kit.Well) { Grow = 1, Height = 72, Children = [new Label { Text = value, Style = TextStyle.Button with { Size = 32 }, Margin = new Edges(16, 0) }] },
            new UIArrowButton(1, static () => true, () => step(1)),
        ];
    }
}
