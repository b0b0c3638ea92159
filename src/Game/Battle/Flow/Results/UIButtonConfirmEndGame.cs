using Game.UI;

namespace Game.Battle;

/// <summary>Leaves a finished battle for the home screen.</summary>
public sealed class UIButtonConfirmEndGame : UIBaseButton
{
    public UIButtonConfirmEndGame()
    {
        Name = "ButtonConfirmEndGame";
        Look = ButtonLook.Primary;
        Key = "Result/Home";
        IsDefault = true;
        MinWidth = 400;
        Height = 120;
    }

    protected override void Action() => BattleSettlement.Leave();
}
