using Game.UI;

namespace Game.Battle;

/// <summary>Starts the closing transitions of a widget without waiting for them.</summary>
public sealed class UITaskHideTweenUI(UITweenRunner tween) : InstantTask
{
    protected override void Apply() => tween.Run(tween.Close());
}
