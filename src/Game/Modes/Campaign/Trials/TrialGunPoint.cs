/*
 * Shows a lent gun turning in the light beam and lets the player swap the main weapon for it.
 * SetUp has to run before the offer opens, because ShowUI compares the choice with the gun stored
 * there. The base class decides when to open the screen and removes the point afterwards.
 */
using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.UI;
using Game.Visuals;

namespace Game.Modes;

/// <summary>The trial point of a gun, which turns in the light beam.</summary>
public sealed class TrialGunPoint : TrialPoint
{
    private const float HoverHeight = 1.4f;
    private const float GunSize = 1.5f;

    private readonly SpriteGraphic spriteRenderer = new() { DrawLayer = DrawLayers.Pickups };
    private EquipmentEntity equipmentEntity = null!;

    /// <summary>
    /// Read anew on each access, so after ChangeGun it gives what the handler holds then. It needs
    /// an actor with a main weapon.
    /// </summary>
    private EquippableItem OwnGun => Battle.EquipmentHandler!.GetEquipment(EEquipment.MainWeapon)!;

    public void SetUp(BattleGameController battle, EquipmentEntity lent)
    {
        (Battle, equipmentEntity) = (battle, lent);
        spriteRenderer.Sprite = ResourcesLoader.GetSprite(AtlasName.Equipment, equipmentEntity.Id);
    }

    protected override void OnCreated() => Display.Add(new SceneObject("Gun") { Components = [spriteRenderer] });

    protected override void OnUpdate(float delta)
    {
        // The base animates the shaft of light, which would stand still without this call.
        base.OnUpdate(delta);
        // One full turn takes about 3.9 seconds (2π / 1.6). A negative value mirrors the sprite,
        // and the cube root keeps that sign while widening small values: 0.125 becomes 0.5, a
        // horizontal scale of 0.75.
        float turn = (float)Math.Sin(Clock.Now * 1.6);
        spriteRenderer.Object.LocalPosition = new Vector2(0, HoverHeight + 0.1f * (float)Math.Sin(Clock.Now * 2.4));
        // The rotation slows down while the gun's side is visible.
        spriteRenderer.Object.LocalScale = new Vector2(MathF.Cbrt(turn), 1) * GunSize;
    }

    protected override Panel ShowUI()
    {
        UIGunTrialPanel panel = PanelManager.Create<UIGunTrialPanel>();
        panel.OnPickGun = chosen =>
        {
            panel.Close();
            // Keeping the own gun skips TakeGun and records false, as does a refused change.
            Battle.GetSession().SetTryGun(chosen == equipmentEntity && TakeGun());
        };
        panel.SetUp(OwnGun.EquipmentEntity, equipmentEntity);
        return panel;
    }

    private bool TakeGun()
    {
        if (!Battle.ChangeGun(equipmentEntity))
            return false;

        Trials.TakeGun(equipmentEntity, OwnGun.EquipmentRarity);
        Sounds.Play("World/TrialTake");
        GameObjectSpawner.Get<EffectAbstract>("VFX_ChangeWeapon").Active(Battle.GetMainActor()!.WeaponHandler!.Object);
        return true;
    }
}
