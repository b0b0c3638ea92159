using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The tab of the bundles for one equipment slot: the slot's picture and name, with a check once they are bought.</summary>
internal sealed class UIButtonBundlePack : UIBaseButton
{
    private readonly Func<bool> isSelected;

    public UIButtonBundlePack(EEquipment slot, string key, Func<bool> isSelected, Func<bool> isBought)
    {
        this.isSelected = isSelected;
        string picture = $"offer-icons/slot.{slot}";
        Name = $"Tab{slot}";
        Size = new Vector2(204, 96);
        Padding = new Edges(10, 8, 16, 20);
        Icon = () => picture;
        IconSize = 64;
        Key = key;
        TextStyle = TextStyle.Label;
        Sound = "SFX/UI/sfx_tab";
        Add(new Image("ui-kit-4/check") { Anchor = Anchor.TopRight, At = new Vector2(14, 18), Size = new Vector2(44), IsShown = isBought });
    }

    protected override void Draw(Batch batch) => DrawLook(batch, isSelected() ? ButtonLook.Secondary : ButtonLook.Violet);
}
