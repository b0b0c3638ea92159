/*
 * Shows a modifier as one indented line; value and type are read on each evaluation, the source's
 * text only once.
 */
using Game.Data;

namespace Game.Home;

/// <summary>One modifier of a stat.</summary>
public sealed class UIDebugStatModifierItem : Label
{
    public UIDebugStatModifierItem(StatModifier modifier)
    {
        string source = modifier.Source?.ToString() ?? "";
        Style = TextStyle.Small;
        Margin = new Edges(24, 0, 0, 0);
        Text = () => $"Value: {modifier.Value:0.###}    Type: {modifier.Type}    Source: {source}";
    }
}
