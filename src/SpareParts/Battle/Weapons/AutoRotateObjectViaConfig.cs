using Game.Data;

namespace Game.Battle;

/// <summary>Spins its object from the moment it is enabled. The configured speed adds to any that a skill has given it.</summary>
public sealed class AutoRotateObjectViaConfig(ValueConfigSearch speedConfig) : AutoRotateObject
{
    private Stat? own;

    public override void Play()
    {
        // Its own stat holds the configured speed already.
        if (Speed == null || Speed == own)
        {
            Speed = own ??= new Stat(speedConfig.FloatValue);
        }
        else
        {
            Speed.ClearModifiers();
            Speed.AddModifier(new StatModifier(EStatMod.Flat, speedConfig.FloatValue));
        }

        base.Play();
    }

    protected override void OnEnabled() => Play();
}
