using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>The final value of a finished node.</summary>
public sealed class UITechnologyInfo_MaxLevel : Column
{
    public UITechnologyInfo_MaxLevel(TechSkillEntity entity)
    {
        string value = entity.GetLevel(entity.MaxLevel).ToString();
        Spacing = 28;
        Children =
        [
            new Image(Kit.Rays) { Size = new Vector2(190), Children = [new Image("goals/trophy") { Size = new Vector2(110) }] },
            new Label { Key = "Common/LevelMax", Style = TextStyle.Title with { Color = TextStyle.Small.Color } },
            new Plate(Kit.Well)
            {
                MinHeight = 96,
                MinWidth = 440,
                Children = [new Label { Text = () => value, Style = TextStyle.Button with { Color = Kit.Good }, Wraps = true, Margin = new Edges(24, 18) }],
            },
        ];
    }
}
