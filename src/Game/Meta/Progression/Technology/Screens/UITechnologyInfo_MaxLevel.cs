using Game.UI;

namespace Game.Meta;

/// <summary>The final value of a finished node.</summary>
public sealed class UITechnologyInfo_MaxLevel : Column
{
    public UITechnologyInfo_MaxLevel(TechSkillEntity entity)
    {
        string value = entity.GetLevel(entity.MaxLevel).ToString();
        Spacing = Kit.Gap;
        Children =
        [
            new Label { Key = "Common/LevelMax", Style = TextStyle.Button with { Color = TextStyle.Small.Color } },
            new Label { Text = () => value, Style = TextStyle.Button with { Color = Kit.Good }, Wraps = true },
        ];
    }
}
