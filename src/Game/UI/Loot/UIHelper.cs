using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>Shared helpers for displaying rewards: icons, slots, flying icons and rising texts.</summary>
public static class UIHelper
{
    private const string FloatIconAddress = "Common/UIFloatIcon";
    private const string FloatTextAddress = "Common/UIFloatText";

    public static void Register(Templates templates)
    {
        templates.Add(FloatIconAddress, static () => new UIFloatIcon(), isReused: true);
        templates.Add(FloatTextAddress, static () => new UIFloatText(), isReused: true);
    }

    /// <summary>Creates the icon of a reward, with a tooltip.</summary>
    public static UIGeneralBaseIcon CreateLootIcon(ILootData data, float size = 1)
    {
        UIGeneralBaseIcon icon = data switch
        {
            EquipmentData => new UIGeneralEquipmentIcon { Components = [new UIInventoryEquipmentTooltip()] },
            EquipmentBoxData => new UILootEquipmentBoxItem { Components = [new UIInventoryEquipmentBoxTooltip()] },
            _ => new UILootItemBase { Components = [new UIInventoryResourceTooltip()] },
        };
        icon.SetData(data);
        icon.SetSizeImage(size);
        return icon;
    }

    /// <summary>Creates the icon of a reward below a widget.</summary>
    public static UIGeneralBaseIcon GetUILootIcon(ILootData data, Widget holder, float size = 1) => holder.Add(CreateLootIcon(data, size));

    /// <summary>Creates an inactive slot with a reward. A tap on it shows the tooltip.</summary>
    public static UIInventorySlot GetUILootItem(ILootData data, Widget holder, float size = 1)
    {
        UIInventorySlot slot = new() { IsActive = false };
        slot.SetItem(CreateLootIcon(data, size));
        slot.Add(new InventoryTooltipItem());
        return holder.Add(slot);
    }

    /// <summary>Lets an icon fly to a widget, which then plays a short squeeze. Completes on arrival.</summary>
    /// <param name="sprite">The icon.</param>
    /// <param name="from">The start, in screen coordinates.</param>
    /// <param name="target">The target. If it is invisible, it is shown on arrival.</param>
    /// <param name="time">Twice the duration, in seconds.</param>
    /// <param name="scale">The scale of the icon.</param>
    /// <param name="isMoveSimple">Whether to fly along a random curve instead of a straight line.</param>
    /// <param name="isEndEffect">Whether the target plays an effect on arrival.</param>
    /// <param name="delay">The delay in seconds.</param>
    public static async Task FloatIcon(
        Sprite? sprite, Vector2 from, Widget target, float time = 0.6f, float scale = 1, bool isMoveSimple = false, bool isEndEffect = true, float delay = 0)
    {
        if (Front(target) is not { } front)
            return;

        UIFloatIcon icon = PoolManager.Spawn<UIFloatIcon>(FloatIconAddress, front);
        icon.LocalScale = new Vector2(scale);
        icon.StartDelay = delay;
        icon.Set(sprite, from, target, time, isEndEffect ? Arrive : null, isMoveSimple);
        await icon.Run();
    }

    /// <summary>Shows a text that rises from a point on the screen and fades out.</summary>
    public static void FloatText(string text, Vector2 place, Widget? parent = null, Sprite? sprite = null)
    {
        if (Front(parent) is not { } front)
            return;

        UIFloatText floating = PoolManager.Spawn<UIFloatText>(FloatTextAddress, front);
        floating.SetText(text);
        floating.SetSprite(sprite);
        floating.Action(place);
    }

    private static Canvas? Front(Widget? near) => (near?.Canvas ?? PanelManager.Instance?.Object) is Canvas { IsAlive: true } canvas ? canvas : null;

    private static void Arrive(Widget target)
    {
        Sounds.Play("Item/Pickup", 0.5f);
        target.Alpha = 1;
        target.Punch();
        GameObjectSpawner.Get<EffectAbstract>("VFX_UIFloat_Icon").Active(target);
    }
}
