using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>What the level view and the star view share: a list of steps above the next step's price and the upgrade button.</summary>
internal abstract class UIHeroUpgradeBase(HeroService heroes, Func<HeroSave> hero) : Plate(Kit.Panel)
{
    protected HeroService Heroes => heroes;

    protected HeroSave Hero => hero();

    protected HeroEntity Entity => DataManager.Base.Hero.GetHero(Hero.Type);

    /// <summary>The price of the next step; empty after the last.</summary>
    protected abstract ResourceData[] Price { get; }

    protected abstract bool HasNextStep { get; }

    /// <summary>Pays and takes the next step, and plays its effect. False when it was refused.</summary>
    protected abstract bool TryUpgrade();

    protected void Build(Widget steps, Widget price, UIBaseButton button, SelectedHeroNotifyCondition redDot)
    {
        button.Clicked = UpgradeOnClicked;
        Add(new Column
        {
            Anchor = Anchor.Fill,
            Margin = new Edges(28, 28, 28, 30),
            Spacing = 14,
            Align = Align.Stretch,
            Children =
            [
                steps,
                new Row
                {
                    Height = 100,
                    Spacing = 12,
                    IsShown = () => HasNextStep,
                    Children = [price, new Widget { Grow = 1 }, new Widget { Components = [redDot], Children = [button, new UIBadge()] }],
                },
                new Label { Key = "Common/Max", Style = TextStyle.Title with { Color = Color.Hex("FFD23E") }, Size = new Vector2(600, 100), IsShown = () => !HasNextStep },
            ],
        });
    }

    private void UpgradeOnClicked()
    {
        if (!Hero.IsUnlocked)
            PanelManager.ShowNotice("Notice/You need to unlock this hero first", translate: true, ENotice.OnlyYes);
        else if (!TryUpgrade())
            Shortage.Answer(Price);
    }
}
