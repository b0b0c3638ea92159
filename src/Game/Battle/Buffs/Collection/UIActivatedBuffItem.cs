using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Battle;

/// <summary>A card in the list of a run. It is grey once its once-per-run effect is spent; a click opens its tooltip.</summary>
public sealed class UIActivatedBuffItem : UIBuffItemBase
{
    private static readonly Color Spent = Color.Hex("737373");

    public UIActivatedBuffItem()
    {
        Size = new Vector2(180, 236);
        Clicked = OnClickedBuff;
        Components = [new UIButtonSound(), new UIButtonScalable { ScaleFactorIn = 0.95f, ScaleFactorOut = 1.05f }];

        BuffOutlineImg.Margin = new Edges(4, 0, 4, 44);
        (BuffIconImg.Size, BuffIconImg.At) = (new Vector2(104), new Vector2(0, 12));
        (BuffNameTxt.Style, BuffNameTxt.Anchor, BuffNameTxt.Height) = (TextStyle.Number, Anchor.BottomEdge, 30);

        Children = [BuffOutlineImg, BuffIconImg, new UICardStars(this, 38) { At = new Vector2(0, -62) }, BuffNameTxt];
    }

    public bool IsSpent { get; private set; }

    public override void SetInfo()
    {
        base.SetInfo();
        IsSpent = RunCards.Record?.BuffEquipped.GetValueOrDefault(Entity.Type) is { CanActiveAgain: false };
        BuffIconImg.Tint = BuffOutlineImg.Tint = IsSpent ? Spent : Color.White;
        BuffIconImg.IsGrey = BuffOutlineImg.IsGrey = IsSpent;
    }

    private void OnClickedBuff() => PanelManager.Open<UITooltipPanel>(tooltip => tooltip.Show(new BuffData(Entity.Type)));
}
