using Game.Data;

namespace Game.Battle;

/// <summary>A lifetime that is read from the configuration, under the name of the object's template.</summary>
public sealed class AutoDestroyObjectViaConfig(ValueConfigSearch timeDestroy) : AutoDestroyObject
{
    public override float TimeDestroy => timeDestroy.For(Object);
}
