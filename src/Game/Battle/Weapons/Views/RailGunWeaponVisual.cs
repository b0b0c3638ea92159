using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>A floating rail gun. Its muzzle glows brighter with each shot until it fires the beam.</summary>
public sealed class RailGunWeaponVisual : Weapon
{
    private RailGunEnergy? energy;

    /// <summary>Shots until the beam; at least 1.</summary>
    public ValueConfigSearch MaxStack { get; init; } = new("[RailGun]MaxStack", 6);

    public override void SetUp(Character holder, WeaponBase weapon)
    {
        base.SetUp(holder, weapon);
        energy ??= RailGunEnergy.AddTo(GetShootPoint());
        energy.SetMaxStack(MaxStack.IntValue);
    }

    public override void Trigger()
    {
        base.Trigger();
        energy?.Stack();
    }
}

/// <summary>The glow that shows how close a rail gun is to firing its beam.</summary>
public sealed class RailGunEnergy(Graphic glow) : Component
{
    private const float Size = 0.7f;

    private int maxStack = 5;
    private int currentStack;

    public static RailGunEnergy AddTo(SceneObject muzzle)
    {
        SpriteGraphic glow = new("effects/p.glow") { DrawLayer = DrawLayers.Hero, Order = 2, IsGlow = true };
        RailGunEnergy energy = new(glow);
        muzzle.Add(new SceneObject("Energy") { LocalScale = new Vector2(Size), Components = [glow, energy] });
        return energy;
    }

    public void SetMaxStack(int maxStack)
    {
        this.maxStack = maxStack;
        Show(0);
    }

    public void Stack() => Show(currentStack + 1 < maxStack ? currentStack + 1 : 0);

    public void Show(int stack)
    {
        currentStack = stack;
        glow.Tint = ElementShades.Ally.Base.WithAlpha(Math.Clamp((float)stack / maxStack, 0, 1));
    }
}
