/*
 * Shows one star step with its gain and state. The step comes from a function, so the same row
 * serves another hero when the owner switches. Colours and icon compare the step's star with the
 * hero's stars from the save, while the description is kept until the step changes.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>One star step of a hero, locked until the hero has that many stars.</summary>
internal sealed class UIStatAffixHeroUpgradeStar : Plate
{
    private readonly Func<HeroStarUpgradeEntity> step;
    /// <summary>
    /// The step that the stored description belongs to; null until the first one is made.
    /// </summary>
    private HeroStarUpgradeEntity? described;
    private string description = "";

    public UIStatAffixHeroUpgradeStar(Func<HeroStarUpgradeEntity> step)
    {
        this.step = step;
        Height = 66;
        // A hero with 2 stars has step 3 highlighted as the next one, steps 1 and 2 as reached,
        // and step 4 onwards dimmed.
        Picture = () => HeroStars + 1 == step().Star ? Kit.RowOn : IsReached ? Kit.Row : Kit.RowOff;
        Add(new Row
        {
            Anchor = Anchor.Fill,
            Margin = new Edges(24, 0, 18, 4),
            Spacing = 14,
            Children =
            [
                new UIStarHolder(34) { StarsActive = () => step().Star },
                new Label
                {
                    Text = () => Description,
                    Style = TextStyle.Body with { Size = 23 },
                    TextAlign = new Vector2(0, 0.5f),
                    Grow = 1,
                    TintOf = () => IsReached ? Kit.Good : Color.White.WithAlpha(HeroStars + 1 == step().Star ? 1 : 0.55f),
                },
                new Image { Sprite = () => IsReached ? "ui-kit-4/check" : "features-2/lock", Size = new Vector2(34) },
            ],
        });
    }

    public bool IsReached => HeroStars >= step().Star;

    /// <summary>The gain over a hero without stars, which is the same share at every level.</summary>
    private string Description
    {
        get
        {
            // Rebuilt only for a different step whose hero is in the table. If the hero is not
            // found, described stays as it was, so the old text is returned and the next read
            // tries again.
            if (step() is var now && now != described && DataManager.Base.Hero.Get(now.Hero) is { } hero)
                (described, description) = (now, LocalizeText.GetLocalize("UpgradeHero/Increase Dmg And Hp", now.DmgBaseAdd / hero.BaseDmg, now.HpBaseAdd / hero.BaseHp));
            return description;
        }
    }

    /// <summary>
    /// A hero without a save record counts as having no stars.
    /// </summary>
    private int HeroStars => DataManager.Save.User.GetHero(step().Hero)?.Star ?? 0;
}
