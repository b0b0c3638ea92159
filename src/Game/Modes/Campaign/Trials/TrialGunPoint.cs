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

    private readonly SpriteGraphic picture = new() { DrawLayer = DrawLayers.Pickups };
    private EquipmentEntity gun = null!;

    private EquippableItem OwnGun => Battle.EquipmentHandler!.GetEquipment(EEquipment.MainWeapon)!;

    public void SetUp(BattleGameController battle, EquipmentEntity lent)
    {
        (Battle, gun) = (battle, lent);
        picture.Sprite = ResourcesLoader.GetSprite(AtlasName.Equipment, gun.Id);
    }

    protected override void OnCreated() => Display.Add(new SceneObject("Gun") { Components = [picture] });

    protected override void OnUpdate(float delta)
    {
        base.OnUpdate(delta);
        float turn = (float)Math.Sin(Clock.Now * 1.6);
        picture.Object.LocalPosition = new Vector2(0, HoverHeight + 0.1f * (float)Math.Sin(Clock.Now * 2.4));
        // The rotation slows down while the gun's side is visible.
        picture.Object.LocalScale = new Vector2(MathF.Cbrt(turn), 1) * GunSize;
    }

    protected override Panel ShowUI()
    {
        UIGunTrialPanel panel = PanelManager.Create<UIGunTrialPanel>();
        panel.OnPickGun = chosen =>
        {
            panel.Close();
            Battle.GetSession().SetTryGun(chosen == gun && TakeGun());
        };
        panel.SetUp(OwnGun.EquipmentEntity, gun);
        return panel;
    }

    private bool TakeGun()
    {
        if (!Battle.ChangeGun(gun))
            return false;

        Trials.TakeGun(gun, OwnGun.EquipmentRarity);
        Sounds.Play("World/TrialTake");
        GameObjectSpawner.Get<EffectAbstract>("VFX_ChangeWeapon").Active(Battle.GetMainActor()!.WeaponHandler!.Object);
        return true;
    }
}
