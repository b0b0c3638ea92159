/*
 * Shows one node in a window and sells it through SkillTreeService. Show selects the node and
 * opens the window; the delegates of the labels and the button then read the entity field and the
 * service anew, so they follow the current state. A successful purchase closes the window and
 * hands the same node to the result panel.
 */
using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>Describes one node and sells it, or says what is missing.</summary>
public sealed class UISkillTreeInfoSkillPanel : Panel
{
    private readonly SkillTreeService service;
    private readonly UISkillTreeNodeView view = new();
    private SkillTreeStageEntity entity;
    private string levelText = "";

    public UISkillTreeInfoSkillPanel(SkillTreeService service)
    {
        this.service = service;
        // Gives the delegates a node before the first Show. The chain must not be empty, or this
        // throws.
        entity = service.Chain[0];
        // The two obstacles exclude each other: a missing level is named first, and the missing
        // previous node only once the level is reached. The button counts as shown and enabled
        // while the panel isn't open, so a purchase doesn't hide or grey it during closing.
        Content = new UIWindow
        {
            TitleText = () => view.Title,
            HasClose = true,
            Width = 720,
            Body = new Column
            {
                Spacing = 16,
                Children =
                [
                    view,
                    new Label { Text = () => levelText, Style = TextStyle.Small with { Size = 24 }, IsShown = () => !service.IsLevelReached(entity) },
                    Obstacle("SkillTree/NeedsLevel", () => !service.IsLevelReached(entity)),
                    Obstacle("SkillTree/NeedsPrevious", () => service.IsLevelReached(entity) && !service.CanUnlockSkill(entity)),
                    new UIPriceButton
                    {
                        Name = "ButtonBuy",
                        Look = ButtonLook.Primary,
                        MinWidth = 300,
                        IsDefault = true,
                        Price = () => entity.Cost,
                        IsEnabled = () => !IsOpen || service.IsForSale(entity),
                        WhyNot = () => service.IsLevelReached(entity) ? "SkillTree/NeedsPrevious" : "SkillTree/NeedsLevel",
                        IsShown = () => !IsOpen || !service.IsUnlockSkill(entity),
                        Clicked = BuySkillTreeOnClicked,
                    },
                ],
            },
        };
    }

    /// <summary>
    /// The view and the level text are filled here once, unlike the price and the obstacles, so
    /// another node must come in through this method.
    /// </summary>
    public void Show(SkillTreeStageEntity node)
    {
        entity = node;
        view.Show(node, service.IsUnlockSkill(node));
        levelText = LocalizeText.GetLocalize("SkillTree/Title_Skill_Unlock_At", node.Level);
        Show();
    }

    private static Label Obstacle(string key, Func<bool> isShown) =>
        new() { Key = key, Style = TextStyle.Body with { Color = Kit.Bad }, Wraps = true, IsShown = isShown };

    private void BuySkillTreeOnClicked()
    {
        // Buy checks the claim rule and the price itself. On false nothing was paid, and the
        // window stays open on the same node.
        if (!service.Buy(entity))
            return;

        Close();
        PanelManager.Open<UISkillTreeResultPanel>(panel => panel.Show(entity));
    }
}
