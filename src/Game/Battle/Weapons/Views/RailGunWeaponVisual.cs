using Game.Data;

namespace Game.Battle;

/// <summary>A rail gun, whose core glows brighter with each shot until it lets go.</summary>
public sealed class RailGunWeaponVisual : Weapon
{
    public required RailGunEnergy RailGunEnergy { get; init; }

    /// <summary>At least 1.</summary>
    public ValueConfigSearch MaxStack { get; init; } = new("[RailGun]MaxStack", 6);

    public override void SetUp(Character holder, WeaponBase weapon)
    {
        base.SetUp(holder, weapon);
        RailGunEnergy.SetMaxStack(MaxStack.IntValue);
    }

    public override void Trigger()
    {
        base.Trigger();
        RailGunEnergy.Stack();
    }
}

/// <summary>The glow of a rail gun's core.</summary>
public sealed class RailGunEnergy(Graphic energy) : Component
{
    private int maxStack = 5;
    private int currentStack;

    public void SetMaxStack(int maxStack)
    {
        this.maxStack = maxStack;
        Show(0);
    }

    public void Stack() => Show(currentStack + 1 < maxStack ? currentStack + 1 : 0);

    private void Show(int stack)
    {
        currentStack = stack;
        energy.Tint = Color.White.WithAlpha((float)stack / maxStack);
    }
}
