/*
 * Shows how far the player is towards a locked hero. The bar, its amount text and its icon all
 * read the hero through a function, so one instance follows whichever hero the owner shows. The
 * button only runs the unlock action passed in; paying and checking happen there.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The fragments that the player has towards a locked hero, as a bar, and the unlock button.</summary>
internal sealed class UIHeroUnlockView : Row
{
    private readonly Func<EHero> hero;

    public UIHeroUnlockView(Func<EHero> hero, Action unlock)
    {
        this.hero = hero;
        UIRequirement amount = new(() => (Entity.HeroResource, Entity.NumberFragmentUnlock)) { HasIcon = false, At = new Vector2(12, 42) };
        Spacing = 16;
        Children =
        [
            new UIProgress
            {
                // The requirement is raised to at least 1 before dividing, so a hero that needs 0
                // fragments causes no division by zero.
                Size = new Vector2(210, 40),
                Margin = new Edges(30, 26, 0, 0),
                Amount = () => (float)(DataManager.Save.Resources.GetResource(Entity.HeroResource) / Math.Max(1, Entity.NumberFragmentUnlock)),
                Children =
                [
                    amount,
                    new Image { Sprite = () => ResourcesLoader.GetSprite(AtlasName.Resources, Entity.HeroResource)?.Name, Size = new Vector2(76), Anchor = Anchor.Left.By(0.55f, 0.35f) },
                ],
            },
            new UIBaseButton
            {
                Name = "ButtonUnlockHero",
                Look = ButtonLook.Primary,
                Key = "Hero/Unlock",
                Width = 220,
                Spends = true,
                Clicked = unlock,
            },
        ];
    }

    private HeroEntity Entity => DataManager.Base.Hero.GetHero(hero());
}
