using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>Announces a new level of the pass.</summary>
public sealed class UIBattlePassLevelUpPanel : Panel
{
    private readonly UIPassShield shield;
    private int level;

    public UIBattlePassLevelUpPanel()
    {
        shield = new UIPassShield(280, () => level) { Components = [new UIHover { Distance = 6 }] };
        Add(new Veil { Closes = true }, index: 0);
        Content = new Column
        {
            Spacing = 24,
            Components = [new UITweenScale { FromScale = new Vector2(0.6f), IsFading = true }],
            Children =
            [
                // Before the ribbon, so that the light does not lie over its letters.
                new Widget { Size = Vector2.Zero, Margin = new Edges(0, 0, 0, -24), Children = [new Widget { At = new Vector2(0, -332), Children = [UIPrizeButton.Rays(620)] }] },
                new UIRibbon { Key = "BattlePass/LevelUp" },
                new Widget { Size = new Vector2(380), Children = [shield] },
                new Label { Key = "BattlePass/LevelUpHint", Style = TextStyle.Button },
                new UIBaseButton { Name = "ButtonContinue", Key = "Common/OK", Look = ButtonLook.Primary, MinWidth = 280, IsDefault = true, Clicked = Close },
            ],
        };
    }

    public void Show(int level)
    {
        this.level = level;
        Show();
        Sounds.Play("Events/Prize");
        Celebration.Confetti(shield);
    }
}
