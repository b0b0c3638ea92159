/*
 * Draws a skill tree node as a fruit with the stat's icon on it and a wrapped text below. The
 * widgets are built once in the constructor; Show then swaps the two pictures and the description,
 * which the label reads through a delegate.
 */
using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>A node as the pop-ups show it: its fruit and a description.</summary>
public sealed class UISkillTreeNodeView : Column
{
    private readonly Image fruit = new() { Size = new Vector2(260) };
    private readonly Image icon = new() { Size = new Vector2(116), At = new Vector2(0, -5) };
    private string description = "";

    public UISkillTreeNodeView()
    {
        Spacing = 8;
        fruit.Add(icon);
        Children = [fruit, new Label { Text = () => description, Style = TextStyle.Body with { Size = 30 }, Wraps = true }];
    }

    /// <summary>The name of the node's stat.</summary>
    public string Title { get; private set; } = "";

    public void Show(SkillTreeStageEntity node, bool isClaimed)
    {
        Title = LocalizeText.GetLocalize($"Stat/{node.Stat}");
        // A claimed node tells its actual modifier, an unclaimed one the localized text for its
        // stat. The fruit's sprite follows the same flag.
        description = isClaimed ? node.Modifier.ToString() : LocalizeText.GetLocalize($"SkillTree/{node.Stat}");
        fruit.Show(ResourcesLoader.GetSprite(AtlasName.SkillTree, isClaimed ? "skill_actived" : "skill_unlock"));
        icon.Show(ResourcesLoader.GetSprite(AtlasName.SkillTree, node.Stat));
    }

    public void Celebrate() => Celebration.Burst(fruit, Kit.Good);
}
