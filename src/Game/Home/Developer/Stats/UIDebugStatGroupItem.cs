/*
 * Stacks a header row with the stat's key, base and value above one indented line for each
 * modifier.
 */
using System.Numerics;
using Game.Data;

namespace Game.Home;

/// <summary>One stat with its modifiers below it.</summary>
public sealed class UIDebugStatGroupItem : Column
{
    public UIDebugStatGroupItem(Stat stat, StatKey key)
    {
        Align = Align.Start;
        Add(new Row { Children = [Cell(() => key.ToString(), 340), Cell(() => $"Base: {stat.BaseValue:0.###}", 210), Cell(() => $"Value: {stat.Value:0.###}", 210)] });
        // The rows are created once, here: the header follows the stat, but a modifier added later
        // needs a new item.
        foreach (StatModifier modifier in stat.AttributeModifiers)
            Add(new UIDebugStatModifierItem(modifier));
    }

    private static Label Cell(Func<Phrase> text, float width) => new() { Text = text, Style = TextStyle.Number, Width = width, TextAlign = new Vector2(0, 0.5f) };
}
