using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>Stands in place of a button for something that is already in use.</summary>
internal sealed class UIChosenMark : Plate
{
    public UIChosenMark(string key) : base(Kit.Well)
    {
        MinWidth = 360;
        Height = 84;
        Add(new Row
        {
            Spacing = 14,
            Margin = new Edges(24, 0),
            Children = [new Image("ui-kit-4/check") { Size = new Vector2(44) }, new Label { Key = key, Style = TextStyle.Button, Tint = Kit.Good }],
        });
    }
}
