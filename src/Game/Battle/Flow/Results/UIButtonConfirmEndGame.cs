using Game.UI;

namespace Game.Battle;

/// <summary>Leaves a finished battle for the home screen, which reopens the screen from which the battle was started.</summary>
public sealed class UIButtonConfirmEndGame : UIBaseButton
{
    /// <param name="key">The text, which says where it leads.</param>
    public UIButtonConfirmEndGame(string key)
    {
        Name = "ButtonConfirmEndGame";
        Look = ButtonLook.Primary;
        Key = key;
        IsDefault = true;
        MinWidth = 400;
        Height = 120;
    }

    protected override void Action() => BattleSettlement.Leave();
}
