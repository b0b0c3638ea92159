using Game.Data;

namespace Game.Battle;

/// <summary>Deactivates its object a configured number of seconds after each time it is enabled.</summary>
public sealed class AutoDisableObjectViaConfig(ValueConfigSearch seconds) : Component
{
    protected override void OnEnabled() => Delay(seconds.FloatValue, () => Object.SetActive(false));
}
