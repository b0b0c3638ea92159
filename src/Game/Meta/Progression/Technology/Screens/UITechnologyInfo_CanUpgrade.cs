using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>The next level of a node: its gain, time and price, and the button that starts it or what the node still needs.</summary>
public sealed class UITechnologyInfo_CanUpgrade : Column
{
    public UITechnologyInfo_CanUpgrade(TechSkillTalentService service, TechSkillEntity entity, SkillNode node)
    {
        int level = node.CurrentLevel;
        TimeSpan time = entity.GetTime(level);
        Spacing = 12;
        if (level > 0)
        {
            Add(Line(entity.GetLevel(level).ToString(), TextStyle.Body));
            Add(new Image(Kit.Arrow) { Size = new Vector2(36), LocalRotation = -90 });
        }

        Add(Line(entity.GetLevel(level + 1).ToString(), TextStyle.Button with { Size = 32, Color = Kit.Good }));
        Row terms = Add(new Row
        {
            Spacing = 10,
            Children = [new Image("cards-2/SlowTime") { Size = new Vector2(44) }, new UITimerPanel { Left = () => time, Style = TextStyle.Label with { Size = 30 } }],
        });

        if (node.IsAllocated)
        {
            Add(new UIPriceButton
            {
                Name = "ButtonResearch",
                Look = ButtonLook.Primary,
                MinWidth = 380,
                IsDefault = true,
                Caption = "TechSkillTalent/Research",
                Price = () => entity.GetCost(level),
                Clicked = () => service.UpgradeNode(entity.Id),
            });
        }
        else
        {
            terms.Add(new UIIconText { Margin = new Edges(30, 0, 0, 0) }).Set(entity.GetCost(level));
            AddRequirements(service, node);
        }
    }

    private static Label Line(string text, TextStyle style) => new() { Text = () => text, Style = style, Wraps = true };

    private void AddRequirements(TechSkillTalentService service, SkillNode node)
    {
        Add(new Label { Key = "TechSkillTalent/Requires", Style = TextStyle.Small with { Size = 24 } });
        foreach (RequirementNode required in node.RequiredNodes)
        {
            string text = LocalizeText.GetLocalize("TechSkillTalent/Title_RequirementNode", service.GetEntity(required.RequireNode.Id)?.Title, required.LevelRequire);
            Add(Line(text, TextStyle.Body with { Color = required.IsUnlockForThisNode ? Kit.Good : Kit.Bad }));
        }
    }
}
