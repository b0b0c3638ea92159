using Game.UI;

namespace Game.Battle;

/// <summary>Starts the opening transitions of a widget without waiting for them.</summary>
public sealed class UITaskPlayTweenUI(UITweenRunner tween) : InstantTask
{
    protected override void Apply() => tween.Run(tween.Show());
}
