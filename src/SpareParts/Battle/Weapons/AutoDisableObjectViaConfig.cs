using Game.Data;

namespace Game.Battle;

/// <summary>Deactivates its object a configured number of seconds after each time it is enabled.</summary>
public sealed class AutoDisableObjectViaConfig(ValueConfigSearch timeDestroyCf) : Component
{
    protected override void OnEnabled() => Delay(timeDestroyCf.FloatValue, () => Object.SetActive(false));
}
