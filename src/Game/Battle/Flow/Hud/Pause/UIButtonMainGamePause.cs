/*
 * A press asks the current GameController to pause and does nothing without one; GameUIPanel
 * creates the button and puts it in the top right corner.
 */
using System.Numerics;
using Game.UI;

namespace Game.Battle;

/// <summary>The pause button of the battle.</summary>
public sealed class UIButtonMainGamePause : UIBaseButton
{
    public UIButtonMainGamePause()
    {
        Name = "PauseButton";
        Size = new Vector2(92);
        MinWidth = 0;
        Padding = new Edges(0, 0, 0, 10);
        Look = ButtonLook.Violet;
        Icon = static () => "features-2/pause";
        IconSize = 62;
    }

    protected override void Action() => GameController.Instance?.Pause();
}
