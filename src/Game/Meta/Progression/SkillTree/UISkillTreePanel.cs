/*
 * Lays a progress bar, a quick-buy button and a gold bar over the tree container and its backdrop.
 * The bar's values and the button's visibility are delegates that read the container and the
 * service, so nothing here pushes new values to them after a purchase. Show has to call Init to
 * set the container up whenever the panel is shown.
 */
using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The skill tree: a bough through the forest, with a button that buys all that the player can pay.</summary>
public sealed class UISkillTreePanel : Panel
{
    private const int Forest = 1;

    private readonly SkillTreeService service;
    private readonly UISkillTreeContainer container;

    public UISkillTreePanel(SkillTreeService service, UserSave user)
    {
        this.service = service;
        container = new UISkillTreeContainer(service, user.Hero) { Components = [new UITweenFadeMove()] };
        // Both calls insert at index 0, so the backdrop, added last, ends up ahead of the
        // container.
        Add(container, index: 0);
        Add(new UIWorldBackdrop(Forest), index: 0);
        Content = new Overlay
        {
            Children =
            [
                new UIProgress
                {
                    // CurrentSkill counts from 0, so the amount and the text add 1: index 4 in a
                    // chain of 20 gives 0.25 and "5 / 20". Math.Max keeps an empty chain from
                    // dividing by zero.
                    Anchor = Anchor.Bottom,
                    Margin = new Edges(0, 0, 0, 40),
                    Size = new Vector2(760, 46),
                    Amount = () => (container.CurrentSkill + 1f) / Math.Max(service.Chain.Count, 1),
                    Text = () => $"{container.CurrentSkill + 1} / {service.Chain.Count}",
                    Components = [new UITweenFadeMove { Offset = new Vector2(0, -160) }],
                },
                new UIBaseButton
                {
                    Name = "ButtonQuickBuy",
                    Look = ButtonLook.Primary,
                    Key = "SkillTree/QuickBuy",
                    Anchor = Anchor.BottomRight,
                    Margin = new Edges(0, 0, 40, 20),
                    MinWidth = 340,
                    Spends = true,
                    IsShown = () => IsOpen && service.HasNotify(),
                    Clicked = QuickBuyOnClicked,
                },
                new UIScreenBar(EResource.Gold),
            ],
        };
    }

    public override void Show()
    {
        base.Show();
        container.Init();
    }

    private void QuickBuyOnClicked()
    {
        // The pattern fails on null as well as on an empty result, so the rewards appear only when
        // something was bought.
        if (service.QuickBuy() is { Count: > 0 } bought)
            PanelManager.ShowRewards(bought.Merge(), isLoot: false);
    }
}
