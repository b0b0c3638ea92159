using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>What many screens do with rewards: show them, let them fly, write something over them.</summary>
public static class UIHelper
{
    private const string FloatIconAddress = "Common/UIFloatIcon";
    private const string FloatTextAddress = "Common/UIFloatText";

    public static void Register(Templates templates)
    {
        templates.Add(FloatIconAddress, static () => new UIFloatIcon(), isReused: true);
        templates.Add(FloatTextAddress, static () => new UIFloatText(), isReused: true);
    }

    /// <summary>The icon of a reward, with the tooltip of its kind.</summary>
    public static UIGeneralBaseIcon CreateLootIcon(ILootData data, float size = 1)
    {
        UIGeneralBaseIcon icon = data switch
        {
            EquipmentData => new UIGeneralEquipmentIcon { Components = [new UIInventoryEquipmentTooltip()] },
            EquipmentBoxData => new UILootEquipmentBoxItem { Components = [new UIInventoryEquipmentBoxTooltip()] },
            _ => new UILootIcon { Components = [new UIInventoryResourceTooltip()] },
        };
        icon.SetData(data);
        icon.SetSizeImage(size);
        return icon;
    }

    /// <summary>The picture of a reward, below a widget.</summary>
    public static UIGeneralBaseIcon GetUILootIcon(ILootData data, Widget holder, float size = 1) => holder.Add(CreateLootIcon(data, size));

    /// <summary>A slot with a reward in it, still switched off. A tap tells what it is.</summary>
    public static UIInventorySlot GetUILootItem(ILootData data, Widget holder, float size = 1)
    {
        UIInventorySlot slot = new() { IsActive = false };
        slot.SetItem(CreateLootIcon(data, size));
        slot.Add(new UILootTooltip());
        return holder.Add(slot);
    }

    /// <summary>Lets one picture fly to a widget, which takes it with a squeeze. Completes on arrival.</summary>
    /// <param name="sprite">What flies.</param>
    /// <param name="from">Where it starts, as a point of the screen.</param>
    /// <param name="target">Where it arrives; if it was invisible, it is shown then.</param>
    /// <param name="time">Twice the seconds that it takes.</param>
    /// <param name="scale">Its size.</param>
    /// <param name="isMoveSimple">It flies in a gentle bow.</param>
    /// <param name="isEndEffect">Whether the target shows that something has arrived.</param>
    /// <param name="delay">Seconds before it starts.</param>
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

    /// <summary>Writes something over a point of the screen that rises and fades.</summary>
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
