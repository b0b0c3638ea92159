/*
 * Lays out a label, an old value, an arrow and a new value, whose texts read three fields, so
 * SetValue can be called again without rebuilding the row.
 */
using System.Numerics;

namespace Game.UI;

/// <summary>A label with an old and a new value, for upgrades.</summary>
public sealed class UIValueChanged : Row
{
    /// <summary>
    /// Until the first SetValue the texts are empty, but the arrow is there.
    /// </summary>
    private string label = "";
    private string oldValue = "";
    private string newValue = "";

    public UIValueChanged()
    {
        Spacing = 16;
        Children =
        [
            new Label { Text = () => label, Style = TextStyle.Body, Grow = 1, TextAlign = new Vector2(0, 0.5f) },
            new Label { Text = () => oldValue, Style = TextStyle.Label },
            new Image(Kit.Arrow) { Size = new Vector2(28) },
            new Label { Text = () => newValue, Style = TextStyle.Label with { Color = Kit.Good } },
        ];
    }

    public void SetValue(string label, string oldValue, string newValue) =>
        (this.label, this.oldValue, this.newValue) = (label, oldValue, newValue);
}
