using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>The tab of one limited bundle: the slot's picture and name, with a check once it is bought.</summary>
internal sealed class UIButtonBundlePack : UIBaseButton
{
    private readonly Func<bool> isSelected;

    public UIButtonBundlePack(BundleLimitedOfferEntity pack, Func<bool> isSelected, Func<bool> isBought)
    {
        this.isSelected = isSelected;
        string picture = $"offer-icons/slot.{pack.Tag}";
        Name = $"Tab{pack.Tag}";
        Size = new Vector2(204, 96);
        Padding = new Edges(10, 8, 16, 20);
        Icon = () => picture;
        IconSize = 64;
        Key = $"LimitedOffer/Pack_{pack.Id}";
        TextStyle = TextStyle.Label;
        Sound = "SFX/UI/sfx_tab";
        Add(new Image("ui-kit-4/check") { Anchor = Anchor.TopRight, At = new Vector2(14, 18), Size = new Vector2(44), IsShown = isBought });
    }

    protected override void Draw(Batch batch) => DrawLook(batch, isSelected() ? ButtonLook.Secondary : ButtonLook.Violet);
}
